using System.Numerics;
using Content.Theme;
using Engine.Drawing;
using Engine.Loop;
using Engine.Scenes;
using Engine.Ui;

namespace Content.Screens;

/// <summary>Gifts, offers and the like stand in one row over the doors, without gaps between those that are there.</summary>
internal sealed class QuietRow : LoopModule
{
    public const float Size = 58;

    /// <summary>From the lower edge of the picture.</summary>
    private const float Foot = Glass.Edge + BottomBar.Height + 3 * Glass.Gap;

    private readonly List<Place> _places = [];

    /// <summary>A button with a picture. What it is about is told under the pointer.</summary>
    public static Button Button(Picture picture, params ReadOnlySpan<UiPart> parts) => Button(new Image(picture), parts);

    public static Button Button(Image picture, params ReadOnlySpan<UiPart> parts)
    {
        (picture.CatchesPointer, picture.Drop) = (false, 3);
        return Glass.Button(Size, Size, picture.Sized(Size, Size).At(Side.Center, 0, 4)).With(parts);
    }

    /// <summary>Words over a button of the row while the pointer is there.</summary>
    /// <param name="matters">Says that they are seen anyway.</param>
    public static Image Tip(Selectable button, Func<bool>? matters, params ReadOnlySpan<UiPart> words)
    {
        var fade = new FadeGroup();
        return Glass.Plate(words).And(Panels.Line(10, new Margins(14, 2)), fade, new UnderPointer(button, fade, matters)).High(36)
            .Fitting(Axes.Horizontal).At(Side.TopRight, Side.BottomRight, 0, Glass.Gap);
    }

    private void Arrange()
    {
        var right = Glass.Edge;
        foreach (var place in _places.OrderBy(static place => place.Order))
        {
            place.PutAt(right);
            right += Size + Glass.Gap;
        }
    }

    /// <param name="order">Whoever has the lowest stands at the right.</param>
    internal sealed class Place(int order) : SceneComponent
    {
        public int Order => order;

        public void PutAt(float right)
        {
            var rect = this.RectOf();
            rect.Place(Side.BottomRight, Side.BottomRight, Side.BottomRight,
                new Vector2(-right, Foot), rect.SizeDelta);
        }

        protected override void OnEnabled()
        {
            Loop.Module<QuietRow>()._places.Add(this);
            Loop.Module<QuietRow>().Arrange();
        }

        protected override void OnDisabled()
        {
            Loop.Module<QuietRow>()._places.Remove(this);
            Loop.Module<QuietRow>().Arrange();
        }
    }
}
