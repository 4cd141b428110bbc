using Engine.Drawing;
using Engine.Loop;
using Engine.Ui;

namespace Engine.Input;

/// <summary>Lists the controls that keyboard and gamepad can select.</summary>
internal static class FocusChoices
{
    /// <summary>
    /// Returns all usable controls of the window or, if it is null, of the world and the whole screen, from back to
    /// front.
    /// </summary>
    /// <param name="focused">The control with the focus. It remains a choice even if it can't be used any more.</param>
    public static List<Selectable> Find(
        GameLoop loop, FocusScope? window, Selectable? focused, bool includesUnfocusable)
    {
        var choices = new List<Selectable>();
        if (window is not null)
        {
            window.Object.GetAllInChildren(choices);
        }
        else
        {
            var canvases = loop.Module<Canvases>();
            foreach (var canvas in canvases.InWorld.Concat(canvases.OnScreen))
                canvas.Object.GetAllInChildren(choices);
        }

        choices.RemoveAll(choice => !choice.IsUsable && choice != focused);
        choices.RemoveAll(static choice => choice is Slider { Handle: null } or ScrollBar);
        if (!includesUnfocusable)
        {
            var screenSize = loop.Module<Screen>().Size;
            choices.RemoveAll(choice => !CanHaveFocus(choice, screenSize));
        }

        // The button that closes the window comes last, wherever it is.
        var closeButton = window?.Cancel;
        if (closeButton is not null && choices.Contains(closeButton))
        {
            choices.Remove(closeButton);
            choices.Add(closeButton);
        }

        return choices;
    }

    /// <summary>
    /// Sorts those in the world first, which the hero stands beside. The others follow from left to right, first along
    /// the bottom edge of the screen, where the buttons are that open windows.
    /// </summary>
    public static List<Selectable> SortOutsideWindows(GameLoop loop, List<Selectable> choices)
    {
        var middle = loop.Module<Screen>().Size.Y / 2;
        return choices
            .OrderBy(static choice => choice.Object.GetInParents<Canvas>() is not { IsInWorld: true })
            .ThenBy(choice => choice.Rect.WorldBounds.Center.Y > middle)
            .ThenBy(static choice => choice.Rect.WorldBounds.Center.X)
            .ToList();
    }

    /// <summary>
    /// Whether the control has a visible shape. False for toggles without one, and for the background of a window,
    /// which is a button, too.
    /// </summary>
    private static bool CanHaveFocus(Selectable choice, Vector2 screenSize)
    {
        var size = choice.Rect.WorldBounds.Size;
        return !choice.Rect.Rect.IsEmpty && (size.X < screenSize.X || size.Y < screenSize.Y);
    }
}
