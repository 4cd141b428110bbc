/*
 * Draws a dot above each behaviour runner in the scene. Draw collects the runners anew each time,
 * so units need no registration and may come and go.
 */
using System.Numerics;
using Engine.Behaviour;
using Engine.Drawing;

namespace Showcase.Navigation;

/// <summary>A dot over each head that tells the state of its graph by its colour.</summary>
internal sealed class StateMarks : Visual
{
    /// <summary>
    /// States that aren't listed, such as "Graze", get the green fallback in Draw, as does a runner
    /// without a state.
    /// </summary>
    private static readonly Dictionary<string, Color> Colors = new()
    {
        ["Flee"] = Color.Hex("#E7574C"),
        ["Prowl"] = Color.Hex("#8C5BE8"),
        ["Queue"] = Color.Hex("#FFB627"),
        ["March"] = Color.Hex("#3E9BEF"),
        ["Rest"] = Color.Hex("#A9A6B5"),
    };

    private readonly List<BehaviourRunner> _minds = [];

    public override void Draw(FrameContent frame)
    {
        // The list is reused between frames, so without this the runners would pile up.
        _minds.Clear();
        foreach (var root in Object.Scene!.Roots)
            root.GetAllInChildren(_minds);
        // The camera's own axes, so that the flat dots face it from any angle.
        var (right, up) = (Vector3.Transform(Vector3.UnitX, frame.View.Rotation),
            Vector3.Transform(Vector3.UnitY, frame.View.Rotation));
        foreach (var mind in _minds)
        {
            var color = Colors.GetValueOrDefault(mind.StateName ?? "", Color.Hex("#5FC943"));
            Dot(frame, mind.Transform.Position + new Vector3(0, 2.1f, 0), right * 0.2f, up * 0.2f, color.ToRgba8());
        }
    }

    private static void Dot(FrameContent frame, Vector3 center, Vector3 right, Vector3 up, uint color)
    {
        var quad = frame.Soft.AddQuad();
        for (var i = 0; i < quad.Length; i++)
        {
            // Goes round the corners: (-1, -1), (1, -1), (1, 1), (-1, 1).
            var across = new Vector2(i is 1 or 2 ? 1 : -1, i >= 2 ? 1 : -1);
            quad[i] = new SoftVertex(center + right * across.X + up * across.Y, across, 0.1f, 0, color);
        }
    }
}
