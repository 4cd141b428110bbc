/*
 * Puts a resource view on a screen canvas and remembers the item and the current amount for each
 * goods id. Add raises an amount and lets its icon jump, while Place converts the icon's position
 * on screen into a point in the world. Both look the id up in _items, so an id that wasn't passed
 * to the constructor throws.
 */
using System.Globalization;
using System.Numerics;
using Engine.Cameras;
using Engine.Scenes;
using Engine.Tweens;
using Engine.Ui;
using Game.Goods;
using Game.UiViews;
using Showcase.Screens;

namespace Showcase.Moments;

/// <summary>The counters at the edge of the window, to which goods fly.</summary>
internal sealed class HudStage
{
    private readonly Dictionary<string, (UiResourceItemView Item, long Amount)> _items = [];
    private readonly Scene _scene;

    public HudStage(Scene scene, params ReadOnlySpan<(string Id, long Amount)> counters)
    {
        _scene = scene;
        var resources = Samples.View<UiPlayerResourcesView>();
        resources.ButtonOthers.Object.Active = false;
        foreach (var (id, amount) in counters)
        {
            var isImportant = id is "RegularCoins" or "Gem";
            var item = (isImportant ? resources.CollectionImportantResourceItems : resources.CollectionResourceItems)
                .AddItem();
            item.ImageIcon.Picture = Samples.GameData.GetCurrencyData(id)!.Icon;
            // Stored before Add runs, as Add reads this entry. Adding 0 only writes the text,
            // without the punch.
            _items[id] = (item, amount);
            Add(id, 0);
        }

        scene.Add(Canvas.OnScreen("CanvasUI", 0, new Box().Stretched().With(resources).InRect()).Object);
    }

    /// <summary>Where the counter's icon would be if it stood in the world.</summary>
    public Vector3 Place(string id)
    {
        var rect = _items[id].Item.ImageIcon.RectOf()!;
        var pixel = rect.TransformPoint(new Vector3(rect.Rect.Center, 0));
        return _scene.Stage.Loop.Module<MainCamera>().View.ScreenToWorld(new Vector2(pixel.X, pixel.Y), 14);
    }

    public void Add(string id, long more)
    {
        var (item, amount) = _items[id];
        // The tuple is a copy, so the new total has to be written back.
        _items[id] = (item, amount + more);
        item.TextAmount.Value = (amount + more).ToString("N0", CultureInfo.InvariantCulture);
        if (more == 0)
            return;
        var icon = item.ImageIcon.Transform;
        // Goods can arrive while the last punch still runs. Killing it alone would leave the icon
        // at the size it had reached, and the next punch would start from there.
        icon.KillTweens();
        icon.LocalScale = Vector3.One;
        icon.PunchScale(0.35f, 0.3f);
    }
}
