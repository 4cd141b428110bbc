using System.Numerics;
using Engine.Cameras;
using Engine.Drawing;
using Engine.Input;
using Engine.Loop;
using Engine.Scenes;
using Engine.Ui.Painting;

namespace Engine.Ui;

/// <summary>All canvases that can be seen, from the rearmost to the foremost.</summary>
public sealed class Canvases : LoopModule
{
    private readonly List<Canvas> _screen = [];
    private readonly List<Canvas> _world = [];
    private readonly CanvasPainter _painter = new();

    internal IReadOnlyList<Canvas> OnScreen => _screen;

    /// <summary>The foremost object that catches the pointer at this point of the screen.</summary>
    public SceneObject? ObjectAt(Vector2 point)
    {
        for (var i = _screen.Count - 1; i >= 0; i--)
        {
            if (PointerSearch.Find(_screen[i], point) is { } found)
                return found;
        }

        SortWorld();
        for (var i = _world.Count - 1; i >= 0; i--)
        {
            if (PointerSearch.Find(_world[i], point) is { } found)
                return found;
        }

        return null;
    }

    /// <summary>Fills the frame with everything that is seen now.</summary>
    public void Paint(UiFrame frame, IGlyphSource glyphs)
    {
        SortWorld();
        _painter.Begin(frame, glyphs, Loop.Module<MainCamera>().View, Loop.Module<Screen>().Size,
            Loop.Module<FocusNavigator>().Marked);
        foreach (var canvas in _world)
            _painter.Paint(canvas);
        foreach (var canvas in _screen)
            _painter.Paint(canvas);
        frame.End();
    }

    internal void Add(Canvas canvas)
    {
        (canvas.IsInWorld ? _world : _screen).Add(canvas);
        Sort();
    }

    internal void Remove(Canvas canvas) => (canvas.IsInWorld ? _world : _screen).Remove(canvas);

    internal void Sort()
    {
        // Few canvases, and those of the same order must stay as they were: an insertion sort does both.
        for (var i = 1; i < _screen.Count; i++)
        {
            var canvas = _screen[i];
            var to = i;
            for (; to > 0 && _screen[to - 1].Order > canvas.Order; to--)
                _screen[to] = _screen[to - 1];
            _screen[to] = canvas;
        }
    }

    protected override void OnAttached()
    {
        // What can be seen can be touched.
        Loop.Module<Pointers>();
        Loop.Module<FocusNavigator>();
        Loop.Module<Screen>().Changed += () =>
        {
            foreach (var canvas in _screen)
                canvas.FitScreen();
        };
    }

    private void SortWorld()
    {
        if (_world.Count < 2)
            return;
        var view = Loop.Module<MainCamera>().View;
        var forward = Vector3.Transform(Vector3.UnitZ, view.Rotation);
        foreach (var canvas in _world)
            canvas.Depth = Vector3.Dot(canvas.Transform.Position, forward);
        _world.Sort(static (a, b) => b.Depth.CompareTo(a.Depth));
    }
}
