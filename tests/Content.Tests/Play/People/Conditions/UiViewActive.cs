/*
 * Compares whether a TView is found with isOpen, so the same check waits for opening or closing
 * and the message is worded to suit.
 */
using Game.Ui;

namespace Content.Tests.Play.Conditions;

/// <summary>A screen is open, or closed again.</summary>
public sealed class UiViewActive<TView>(GameLoop loop, bool isOpen = true) : Condition where TView : UiView
{
    protected override string? Matter() => loop.Stage.Find<TView>() is not null == isOpen
        ? null
        : $"{typeof(TView).Name} {(isOpen ? "isn't" : "is still")} among what is open: "
            + string.Join(", ", loop.Stage.FindAll<UiView>().Select(static view => view.GetType().Name).Distinct());
}
