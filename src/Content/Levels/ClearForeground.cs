using System.Numerics;
using Engine.Cameras;
using Engine.Drawing;
using Engine.Effects;
using Engine.Landscapes;
using Engine.Scenes;
using Game.Units;

namespace Content.Levels;

/// <summary>
/// Whatever stands between the camera and the hero fades as a whole where it would show no more than its roof or its crown:
/// the lower edge of the picture belongs to the ground. Piers and ships stay: they are what the sea is looked at for.
/// </summary>
internal sealed class ClearForeground(Landscape land) : SceneComponent
{
    /// <summary>Units of the world: what is lower hides nobody.</summary>
    private const float Lowest = 2.2f;

    /// <summary>Shares of the picture's height: what has its foot below the first and its top above the second goes.</summary>
    private const float Foot = 0.1f, Top = 0.03f;

    /// <summary>Added to both for what has gone already: nothing flickers at the edge.</summary>
    private const float Slack = 0.03f;

    /// <summary>Units that a thing has to stand nearer to the camera than the hero's feet.</summary>
    private const float Before = 0.6f;

    /// <summary>Half his width and his height, with some air.</summary>
    private const float HalfHero = 0.9f, HeroHeight = 2.2f;

    /// <summary>What is left of a thing that stands before him: he knows why he can't walk there.</summary>
    private const float Trace = 0.3f;

    /// <summary>Share of his height that may be hidden.</summary>
    private const float Feet = 0.5f;

    /// <summary>Of the shore: less is water.</summary>
    private const float Wet = 0.05f;

    private const float FadeSeconds = 0.35f;

    /// <summary>Seconds until something new is known.</summary>
    private const float SearchEvery = 1.5f;

    private readonly Dictionary<SceneObject, Thing> _things = [];
    private readonly List<MeshRenderer> _found = [];
    private readonly List<ParticleEmitter> _smoke = [];
    private float _untilSearch;

    protected override void OnUpdate()
    {
        _untilSearch -= Clock.UnscaledDelta;
        if (_untilSearch <= 0)
            Search();
        if (Loop.Module<HeroOnStage>().Hero is not { } hero)
            return;
        var view = Loop.Module<MainCamera>().View;
        var place = hero.Transform.Position;
        var feet = view.WorldToScreen(place);
        var head = view.WorldToScreen(place + new Vector3(0, HeroHeight, 0));
        var half = (head.Y - feet.Y) / HeroHeight * HalfHero;
        var body = (Low: new Vector2(feet.X - half, feet.Y), High: new Vector2(feet.X + half, head.Y));
        foreach (var thing in _things.Values)
            thing.Update(view, place, body, Clock.UnscaledDelta / FadeSeconds);
    }

    private void Search()
    {
        _untilSearch = SearchEvery;
        foreach (var thing in _things.Values)
            thing.Parts.Clear();
        _found.Clear();
        Object.Stage.FindAll(_found);
        foreach (var part in _found)
        {
            // People and animals live their own lives.
            if (part.Roams || part.Ground != GroundPart.None || part.Object.GetInParents<CharacterView>() is not null)
                continue;
            var root = Root(part.Object);
            if (!_things.TryGetValue(root, out var thing))
                _things.Add(root, thing = new Thing(root));
            thing.Parts.Add(part);
        }

        _smoke.Clear();
        Object.Stage.FindAll(_smoke);
        foreach (var smoke in _smoke)
        {
            if (smoke.PlaysOnEnable && _things.TryGetValue(Root(smoke.Object), out var thing)
                && !thing.Smoke.Contains(smoke))
                thing.Smoke.Add(smoke);
        }

        foreach (var (root, thing) in _things)
        {
            if (thing.Parts.Count == 0)
                _things.Remove(root);
            else
                thing.Measure(land);
        }
    }

    /// <summary>The topmost mesh that it hangs on: a roof goes with its house, the trees beside stay.</summary>
    private static SceneObject Root(SceneObject part)
    {
        var root = part;
        for (var above = part.Parent; above is not null; above = above.Parent)
        {
            if (above.Get<MeshRenderer>() is not null)
                root = above;
        }

        return root;
    }

    private sealed class Thing(SceneObject root)
    {
        private Vector3 _low, _high;
        private float _presence = 1;
        private bool _isAtSea;

        public List<MeshRenderer> Parts { get; } = [];

        public List<ParticleEmitter> Smoke { get; } = [];

        public void Measure(Landscape land)
        {
            (_low, _high) = (new Vector3(float.MaxValue), new Vector3(float.MinValue));
            foreach (var part in Parts)
            {
                ref readonly var world = ref part.Transform.WorldMatrix;
                var center = Vector3.Transform(part.Mesh.Bounds.Center, world);
                var size = part.Mesh.Bounds.Size / 2;
                var half = Vector3.Abs(Vector3.TransformNormal(size with { Y = 0, Z = 0 }, world))
                    + Vector3.Abs(Vector3.TransformNormal(size with { X = 0, Z = 0 }, world))
                    + Vector3.Abs(Vector3.TransformNormal(size with { X = 0, Y = 0 }, world));
                (_low, _high) = (Vector3.Min(_low, center - half), Vector3.Max(_high, center + half));
                part.Presence = _presence;
            }

            _isAtSea = land.Shore.At((_low.X + _high.X) / 2, (_low.Z + _high.Z) / 2) < Wet;
        }

        public void Update(CameraView view, Vector3 hero, (Vector2 Low, Vector2 High) body, float step)
        {
            var isBefore = !_isAtSea && _high.Y - root.Transform.Position.Y > Lowest && (_low.Z + _high.Z) / 2 < hero.Z - Before;
            var wanted = isBefore ? Wanted(view, body) : 1;
            var presence = _presence + Math.Clamp(wanted - _presence, -step, step);
            if (presence == _presence)
                return;
            var isThere = presence > 0.5f;
            if (isThere != _presence > 0.5f)
            {
                Smoke.RemoveAll(static smoke => !smoke.Exists());
                foreach (var smoke in Smoke)
                    smoke.Enabled = isThere;
            }

            _presence = presence;
            foreach (var part in Parts)
                part.Presence = presence;
        }

        private float Wanted(CameraView view, (Vector2 Low, Vector2 High) body)
        {
            var middle = (_low + _high) / 2;
            // Behind the camera nothing is seen, and its place in the picture means nothing.
            if (Vector3.Dot(middle - view.Position, Vector3.Transform(Vector3.UnitZ, view.Rotation)) < 1)
                return _presence < 1 ? 0 : 1;
            var slack = _presence < 1 ? Slack : 0;
            var height = view.ScreenSize.Y;
            var foot = view.WorldToScreen(middle with { Y = root.Transform.Position.Y }).Y;
            var top = view.WorldToScreen(middle with { Y = _high.Y }).Y;
            if (foot < (Foot + slack) * height && top > (Top - slack) * height)
                return 0;
            var left = view.WorldToScreen(middle with { X = _low.X }).X;
            var right = view.WorldToScreen(middle with { X = _high.X }).X;
            var margin = slack * height;
            var isBeforeHim = top > float.Lerp(body.Low.Y, body.High.Y, Feet) - margin && foot < body.High.Y
                && left < body.High.X + margin && right > body.Low.X - margin;
            return isBeforeHim ? Trace : 1;
        }
    }
}
