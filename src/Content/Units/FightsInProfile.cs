using Engine.Cameras;
using Engine.Scenes;
using Engine.Tweens;
using Game.Units;

namespace Content.Units;

/// <summary>
/// Who strikes stands half turned to the player, as actors do: one sees his face and not his back. Who works is seen from
/// the side. Only his body turns, as with <see cref="LooksAtPlayer"/>.
/// </summary>
/// <param name="most">Degrees. Archers would be seen to miss.</param>
internal sealed class FightsInProfile(float most) : SceneComponent
{
    private const float TurnSeconds = 0.3f;

    /// <summary>Degrees from which on he has his back to the player, and stays on the side to which he has turned.</summary>
    private const float Back = 170;

    /// <summary>Share of his speed from which on he looks where he goes.</summary>
    private const float Walking = 0.05f;

    /// <summary>Degrees.</summary>
    private const float Side = 80;

    /// <summary>Seconds between two blows of one who works.</summary>
    private const float LongestPause = 1.2f;

    private CharacterView? _unit;
    private Idleness? _idleness;
    private float _turned, _side = 1;
    private float _working;
    private float _seen;

    public bool IsTurned => _turned > 0;

    /// <summary>Harvests, or draws breath between two blows.</summary>
    public bool IsWorking => _working > 0;

    protected override void OnUpdate()
    {
        _unit ??= Object.GetInParents<CharacterView>();
        _idleness ??= new Idleness(Object);
        _working = _idleness.IsHarvesting ? LongestPause : _working - Clock.Delta;
        var isFighting = _unit is { IsFighting: true } || _idleness.IsOnGuard;
        var isStriking = (isFighting || _working > 0) && !_idleness.IsCheering
            && _unit is { CurrentNormalizedSpeed: < Walking };
        if (!isStriking && _turned <= 0)
            return;
        if (isStriking)
            _seen = isFighting ? 0 : Side;
        _turned = Math.Clamp(_turned + Clock.Delta / (isStriking ? TurnSeconds : -TurnSeconds), 0, 1);
        var away = LooksAtPlayer.Away(Transform, Loop.Module<MainCamera>().View.Position - Transform.Position);
        if (MathF.Abs(away) < Back)
            _side = MathF.Sign(away);
        Get<TurnLean>()!.Turn = _side * Math.Clamp(MathF.Abs(away) - _seen, 0, most) * Eases.Smooth(_turned);
    }
}
