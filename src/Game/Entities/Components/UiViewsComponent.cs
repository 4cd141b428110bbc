/*
 * ObjectComponent.AddUiView adds this with an empty list before the first view.
 */
using Game.Ui;

namespace Game.Entities;

public sealed class UiViewsComponent : IComponent
{
    public List<UiView> Value = null!;
}
