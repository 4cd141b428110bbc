using Game.Buildings;
using Game.World;

namespace Content.Places;

/// <summary>Chooses the sign that shows details: the one at which the hero stands, or else the one he is walking to.</summary>
internal sealed class DetailSelector : LoopModule
{
    /// <summary>Maximum distance from the hero to a board, along the ground, in world units.</summary>
    private const float MaxDistance = 5;

    /// <summary>
    /// Distance between a walking hero and the point from which distances are measured, in world units. The point is ahead of
    /// him.
    /// </summary>
    private const float LookAheadDistance = 1.5f;

    /// <summary>How fast this point follows when the hero turns: fraction of the remaining distance per second.</summary>
    private const float LookAheadSpeed = 6;

    /// <summary>
    /// Distance by which another sign has to be closer to replace the current one, in world units. This prevents flicker.
    /// </summary>
    private const float SwitchDistance = 0.8f;

    /// <summary>
    /// Distance that is subtracted for signs with a button, and for those of the building in whose trigger zone the hero stands.
    /// </summary>
    private const float PriorityDistance = 4;

    private SceneComponent? _sign;
    private bool _isInUse;
    private Vector3 _previousHeroPosition;
    private Vector3 _lookAhead;

    /// <summary>Whether the sign may show its details. All of them may in scenes that never call <see cref="Choose"/>.</summary>
    public bool Allows(SceneComponent sign)
    {
        if (!_isInUse || _sign == sign)
            return true;

        // Buttons only appear while the hero is in the range of their building, and must not disappear then.
        return HasButton(sign);
    }

    public void Choose(Vector3? hero, List<GroundSign> signs)
    {
        _isInUse = true;
        if (hero is not { } heroPosition)
        {
            _sign = null;
            return;
        }

        UpdateLookAhead(heroPosition);
        var signInUse = signs.Find(static sign => sign.IsInUse);
        if (signInUse is { HasContent: true })
        {
            _sign = signInUse;
            return;
        }

        var building = signInUse is null ? null : BuildingOf(signInUse);
        var bestSign = default(SceneComponent);
        var minDistance = float.MaxValue;
        foreach (var sign in signs)
        {
            if (sign is { HasContent: true, IsRunning: true })
                Consider(sign, sign.Transform.Position, MaxDistanceOf(sign));
        }

        foreach (var sign in Loop.Module<HangingSigns>().All)
        {
            if (sign is HangingBoard { IsMark: false, HasContent: true } board)
                Consider(board, board.RestPosition, MaxDistance);
        }

        _sign = bestSign;

        float MaxDistanceOf(GroundSign sign)
        {
            if (sign.IsPrice && signInUse is null)
                return MaxDistance;

            return _sign == sign ? GroundSignChecks.GoneDistance : GroundSignChecks.NearDistance;
        }

        void Consider(SceneComponent sign, Vector3 position, float maxDistance)
        {
            if (GroundDistance(position - heroPosition) > maxDistance)
                return;

            var isAtSameBuilding = building is not null && BuildingOf(sign) == building;
            var distance = GroundDistance(position - heroPosition - _lookAhead)
                - (sign == _sign ? SwitchDistance : 0)
                - (isAtSameBuilding || HasButton(sign) ? PriorityDistance : 0);
            if (distance < minDistance)
            {
                bestSign = sign;
                minDistance = distance;
            }
        }
    }

    private static float GroundDistance(Vector3 offset) => new Vector2(offset.X, offset.Z).Length();

    private static bool HasButton(SceneComponent sign) => sign is HangingBoard { HasButton: true };

    private static BuildingView? BuildingOf(SceneComponent part) => part.Object.GetInParents<BuildingView>();

    /// <summary>Moves the point ahead of the hero gradually into the direction in which he is walking.</summary>
    private void UpdateLookAhead(Vector3 heroPosition)
    {
        var step = heroPosition - _previousHeroPosition;
        _previousHeroPosition = heroPosition;
        var lookAhead = step.LengthSquared() > 1e-6f ? Vector3.Normalize(step) * LookAheadDistance : Vector3.Zero;
        _lookAhead = Vector3.Lerp(_lookAhead, lookAhead, MathF.Min(1, LookAheadSpeed * Loop.Clock.UnscaledDelta));
    }
}
