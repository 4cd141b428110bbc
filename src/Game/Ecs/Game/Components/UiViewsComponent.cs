/*
 * Gives an entity its UI views; the list is null until assigned.
 */
using Engine.Entities;
using Libs.OpenUI;

namespace Game.Ecs.Game.Components;

public sealed class UiViewsComponent : IComponent
{
    public List<UiView> Value = null!;
}
