/*
 * Draws three blocks of debug text and notes at world positions on a canvas that is created when
 * the overlay is first shown. Refresh runs in the Start phase of the loop: it reads the key and,
 * while the overlay is shown, moves the notes and from time to time rebuilds the blocks. Log
 * messages are recorded even while it is hidden, so they are there when it opens. Their queue is
 * shared with the threads that write to the log and is only used under its lock.
 */
using System.Globalization;
using System.Text;
using Engine.Cameras;
using Engine.Drawing;
using Engine.Input;
using Engine.Logging;
using Engine.Loop;
using Engine.Scenes;
using Engine.Ui;

namespace Engine.Diagnostics;

/// <summary>
/// Debug overlay, toggled by F2. It shows the time of each phase of a frame, statistics, the latest log messages and
/// the object tree.
/// </summary>
public sealed class DebugOverlay : LoopModule
{
    private const int MaxLogLines = 12;
    private const int MaxTreeLines = 44;
    private const int MaxTreeDepth = 4;
    private const int MaxChildren = 8;

    private readonly Queue<string> _log = new();
    private readonly Text _times = CreateText(Side.TopRight);
    private readonly Text _tree = CreateText(Side.TopLeft);
    private readonly Text _messages = CreateText(Side.BottomLeft);
    /// <summary>
    /// Texts that are reused by index. The list grows to the largest number of notes shown at once
    /// and doesn't shrink.
    /// </summary>
    private readonly List<Text> _notes = [];
    private Canvas? _canvas;
    private bool _wasKeyDown;

    /// <summary>Provides debug texts for positions in the world.</summary>
    public Func<IEnumerable<(Vector3 Position, string Text)>>? Notes { get; set; }

    public bool IsShown
    {
        get => _canvas is { Object.Active: true };
        set
        {
            // Hiding an overlay that was never shown creates nothing, and the assignment below is
            // then skipped.
            if (value && _canvas is null)
                Create();
            _canvas?.Object.Active = value;
        }
    }

    protected override void OnAttached()
    {
        Log.Written += RecordMessage;
        Loop.On(LoopPhase.Start, Refresh);
    }

    /// <summary>
    /// Otherwise the event would keep this object alive and go on recording after it was closed.
    /// </summary>
    protected override void OnClosed() => Log.Written -= RecordMessage;

    private static Text CreateText(Vector2 corner) => new()
    {
        Size = 17,
        IsLiteral = true,
        Outline = 2,
        LineSpacing = 0.9f,
        Alignment = corner,
        CatchesPointer = false,
    };

    private void RecordMessage(LogRecord record)
    {
        // Records may come from any thread.
        lock (_log)
        {
            // A message with line breaks would otherwise take up several of the 12 lines.
            _log.Enqueue($"{record.Level}: {record.Text.ReplaceLineEndings(" ")}");
            if (_log.Count > MaxLogLines)
                _log.Dequeue();
        }
    }

    private void Refresh()
    {
        var isDown = Loop.Module<InputDevices>().Now.KeysDown.Contains(Key.F2);
        // Reacts only when the key goes down, so holding it for 30 frames toggles once. The state
        // is stored before the return below, since it is needed while hidden too.
        if (isDown && !_wasKeyDown)
            IsShown = !IsShown;
        _wasKeyDown = isDown;

        if (!IsShown)
            return;

        UpdateNotes();
        // The notes have to follow the camera, but the texts search the whole stage and are
        // rebuilt less often.
        if (Loop.Clock.EveryThirtieths(6))
            UpdateTexts();
    }

    /// <summary>Shows each text at its position in the world.</summary>
    private void UpdateNotes()
    {
        var view = Loop.Module<MainCamera>().View;
        var usedCount = 0;
        foreach (var (position, text) in Notes?.Invoke() ?? [])
        {
            // A depth of 0 or less is behind the camera.
            var screenPosition = view.WorldToScreen(position);
            // The negated test also skips a depth that is NaN.
            if (screenPosition.Z is not > 0)
                continue;

            // All texts so far are in use, so one more is added. The canvas exists here because
            // Refresh returns early while nothing is shown.
            if (usedCount == _notes.Count)
            {
                var newNote = CreateText(Side.Center);
                _notes.Add(newNote);
                _canvas!.With(newNote);
            }

            var note = _notes[usedCount];
            note.Value = text;
            note.Transform.Position = screenPosition with { Z = 0 };
            usedCount++;
        }

        // With five texts and three notes, the last two are emptied but kept for later.
        foreach (var unusedNote in _notes.Skip(usedCount))
            unusedNote.Value = "";
    }

    private void Create()
    {
        var margins = new Margins(16, 16, 16, 16);
        _canvas = Canvas.OnScreen("Debug overlay", int.MaxValue,
            _times.Stretched(margins), _tree.Stretched(margins), _messages.Stretched(margins));
        Loop.Stage.MakePersistent(_canvas.Object);
    }

    private void UpdateTexts()
    {
        _times.Value = DescribeFrame();
        _tree.Value = DescribeScenes();
        // Join enumerates the queue, which would throw if another thread added a message
        // meanwhile.
        lock (_log)
            _messages.Value = string.Join('\n', _log);
    }

    private string DescribeFrame()
    {
        var text = new StringBuilder();
        foreach (var phase in Enum.GetValues<LoopPhase>())
        {
            var milliseconds = Loop.Times.Of(phase);
            // Shorter times would be printed as 0.00.
            if (milliseconds >= 0.005)
                text.Append(CultureInfo.InvariantCulture, $"{phase} {milliseconds:0.00} ms\n");
        }

        var meshes = Loop.Stage.FindAll<MeshRenderer>().Count;
        // The lower bound avoids a division by zero and caps the rate at 10000. The empty first
        // line separates this block from the phases.
        return text.Append(CultureInfo.InvariantCulture, $"""

            {1 / Math.Max(Loop.Clock.UnscaledDelta, 0.0001f):0} frames a second
            {Loop.Stage.FindAll<SceneComponent>().Count} components, {meshes} meshes
            {GC.GetTotalMemory(forceFullCollection: false) / 1_000_000} MB
            """).ToString();
    }

    private string DescribeScenes()
    {
        var text = new StringBuilder();
        var lineCount = 0;
        foreach (var scene in Loop.Stage.Scenes)
        {
            text.Append(scene.Name).Append('\n');
            foreach (var root in scene.Roots)
                Describe(root, 1);
        }

        return text.ToString();

        // Leaves out an inactive object with everything below it. Roots have depth 1, so three
        // levels below them are shown. The limit of 44 lines holds for all scenes together,
        // without counting their names.
        void Describe(SceneObject target, int depth)
        {
            if (!target.Active || depth > MaxTreeDepth || lineCount == MaxTreeLines)
                return;

            lineCount++;
            text.Append(' ', depth * 4).Append(target.Name);
            // Counts all direct children, including those after the eighth, which the loop below
            // leaves out.
            if (target.Children.Count > 0)
                text.Append(CultureInfo.InvariantCulture, $" ({target.Children.Count})");
            text.Append('\n');
            foreach (var child in target.Children.Take(MaxChildren))
                Describe(child, depth + 1);
        }
    }
}
