using Engine.Cameras;
using Engine.Scenes;
using Game.Units;

namespace Content.Units;

/// <summary>
/// Who strikes stands half turned to the player, as actors do: one sees his face and not his back. Only his body does, as
/// with <see cref="LooksAtPlayer"/>.
/// </summary>
/// <param name="most">Degrees. Archers would be seen to miss.</param>
internal sealed class FightsInProfile(float most) : SceneComponent
{
    private const float TurnSeconds = 0.3f;

    /// <summary>Degrees from which on he has his back to the player, and stays on the side to which he has turned.</summary>
    private const float Back = 170;

    /// <summary>Share of his speed from which on he looks where he goes.</summary>
    private const float Walking = 0.05f;

    private CharacterView? _unit;
    private Idleness? _idleness;
    private float _turned, _side = 1;

    public bool IsTurned => _turned > 0;

    protected override void OnUpdate()
    {
        _unit ??= Object.GetInParents<CharacterView>();
        var isFighting = _unit is { IsFighting: true, CurrentNormalizedSpeed: < Walking }
            && !(_idleness ??= new Idleness(Object)).IsCheering;
        if (!isFighting && _turned <= 0)
            return;
        _turned = Math.Clamp(_turned + Clock.Delta / (isFighting ? TurnSeconds : -TurnSeconds), 0, 1);
        var away = LooksAtPlayer.Away(Transform, Loop.Module<MainCamera>().View.Position - Transform.Position);
        if (MathF.Abs(away) < Back)
            _side = MathF.Sign(away);
        Get<TurnLean>()!.Turn = _side * MathF.Min(most, MathF.Abs(away)) * _turned * _turned * (3 - 2 * _turned);
    }
}
