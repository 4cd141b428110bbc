/*
 * Conditions on views of one type, filtered by whether they belong to the persistent scene. Both
 * build on Views, and their messages list the views that are found without inactive ones.
 */
using Game.Ui;

namespace Content.Tests.Play.Conditions;

/// <param name="projectScope">True for views that stay while levels change, false for views of the level, null for both.</param>
public abstract class AUiViewCondition<TView>(bool? projectScope) : Condition<string>(typeof(TView).Name) where TView : UiView
{
    protected List<TView> Views(bool withInactive) => Stage.FindAll<TView>(withInactive)
        .FindAll(view => projectScope is null || (view.Object.Scene == Stage.Persistent) == projectScope);

    protected string Describe(string wanted) => $"{wanted} view({Param}), but there is "
        + string.Join(", ", Stage.FindAll<UiView>().Select(static view => view.GetType().Name).Distinct());
}

public sealed class UiViewActive<TView>(bool? projectScope = null) : AUiViewCondition<TView>(projectScope) where TView : UiView
{
    /// <summary>
    /// Exactly one view has to match, so two open copies fail just as none does.
    /// </summary>
    public override bool Satisfied() => Views(withInactive: false).Count == 1;

    public override string ToString() => Describe("Active");
}

public sealed class UiViewInactive<TView>(bool? projectScope = null) : AUiViewCondition<TView>(projectScope) where TView : UiView
{
    /// <summary>
    /// At least one view has to exist, so a view that was destroyed or not yet created doesn't
    /// count as inactive.
    /// </summary>
    public override bool Satisfied() => Views(withInactive: true) is { Count: > 0 } views
        && views.TrueForAll(static view => !view.Object.IsActiveInHierarchy);

    public override string ToString() => Describe("Inactive");
}
