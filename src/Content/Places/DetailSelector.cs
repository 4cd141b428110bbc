using Game.Buildings;
using Game.World;

namespace Content.Places;

/// <summary>Chooses the sign that shows details: the one at which the hero stands, or else the one he is walking to.</summary>
internal sealed class DetailSelector : LoopModule
{
    /// <summary>Maximum distance from the hero to a board, along the ground, in world units.</summary>
    private const float MaxDistance = 5;

    /// <summary>Distances are measured from a point ahead of a walking hero, at this distance in world units.</summary>
    private const float LookAheadDistance = 1.5f;

    /// <summary>
    /// Distance by which another sign has to be closer to replace the current one, in world units. This prevents flicker.
    /// </summary>
    private const float SwitchDistance = 0.8f;

    /// <summary>
    /// Distance that is subtracted for signs with a button, and for those of the building at whose stone the hero stands.
    /// </summary>
    private const float PriorityDistance = 4;

    private SceneComponent? _sign;
    private bool _isInUse;
    private Vector3 _heroPosition;
    private Vector3 _lookAhead;

    /// <summary>Whether the sign may show its details. All of them may in scenes that never call <see cref="Choose"/>.</summary>
    public bool Allows(SceneComponent sign) => !_isInUse || _sign == sign
        // Buttons only appear while the hero is in the range of their building, and must not disappear then.
        || HasButton(sign);

    public void Choose(Vector3? hero, List<GroundSign> signs)
    {
        _isInUse = true;
        if (hero is not { } place)
        {
            _sign = null;
            return;
        }

        UpdateLookAhead(place);
        var groundSign = signs.Find(static groundSign => groundSign.IsInUse);
        if (groundSign is { HasContent: true })
        {
            _sign = groundSign;
            return;
        }

        var building = groundSign is null ? null : BuildingOf(groundSign);
        var best = default(SceneComponent);
        var min = float.MaxValue;
        foreach (var other in signs)
        {
            if (other is { HasContent: true, IsRunning: true })
            {
                Consider(other, other.Transform.Position, other.IsPrice && groundSign is null ? MaxDistance
                    : _sign == other ? GroundSignChecks.Leaves : GroundSignChecks.Comes);
            }
        }

        foreach (var sign in Loop.Module<HangingSigns>().All)
        {
            if (sign is HangingBoard { IsMark: false, HasContent: true } board)
                Consider(board, board.RestPosition, MaxDistance);
        }

        _sign = best;

        void Consider(SceneComponent sign, Vector3 at, float farthest)
        {
            var distance = GroundDistance(at - place);
            if (distance > farthest)
                return;

            distance = GroundDistance(at - place - _lookAhead) - (sign == _sign ? SwitchDistance : 0)
                - ((building is not null && BuildingOf(sign) == building) || HasButton(sign) ? PriorityDistance : 0);
            if (distance < min)
            {
                best = sign;
                min = distance;
            }
        }
    }

    private static float GroundDistance(Vector3 offset) => new Vector2(offset.X, offset.Z).Length();

    private static bool HasButton(SceneComponent sign) => sign is HangingBoard { HasButton: true };

    private static BuildingView? BuildingOf(SceneComponent part) => part.Object.GetInParents<BuildingView>();

    /// <summary>Updates the direction in which the hero is walking.</summary>
    private void UpdateLookAhead(Vector3 place)
    {
        var step = place - _heroPosition;
        _heroPosition = place;
        var direction = step.LengthSquared() > 1e-6f ? Vector3.Normalize(step) * LookAheadDistance : Vector3.Zero;
        _lookAhead = Vector3.Lerp(_lookAhead, direction, MathF.Min(1, 6 * Loop.Clock.UnscaledDelta));
    }
}
