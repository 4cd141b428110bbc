using Game.Buildings;
using Game.Guide;

namespace Content.Places;

/// <summary>The one sign that tells something in numbers: where the hero stands, or else what he heads for.</summary>
internal sealed class Topic : LoopModule
{
    /// <summary>Units of the world from the hero to the middle of a board, on the ground.</summary>
    private const float FewSteps = 5;

    /// <summary>So far he looks ahead while he walks.</summary>
    private const float Ahead = 1.5f;

    /// <summary>Another sign has to be so much nearer: nothing changes to and fro.</summary>
    private const float Lead = 0.8f;

    /// <summary>As much nearer seems what belongs to the stone on which he stands, or has a button for him.</summary>
    private const float Kinship = 4;

    private SceneComponent? _sign;
    private bool _isChosen;
    private Vector3 _place;
    private Vector3 _way;

    /// <summary>Where nobody chooses, as among signs that are only shown, all may speak.</summary>
    public bool Allows(SceneComponent sign) => !_isChosen || _sign == sign
        // Buttons come only for who stands in the range of their building: nothing takes them from him.
        || HasButton(sign);

    public void Choose(Vector3? hero, List<ShownWhole> stones)
    {
        _isChosen = true;
        if (hero is not { } place)
        {
            _sign = null;
            return;
        }

        Look(place);
        var stone = stones.Find(static stone => stone.IsInUse);
        if (stone is { HasNews: true })
        {
            _sign = stone;
            return;
        }

        var building = stone is null ? null : BuildingOf(stone);
        var (best, least) = (default(SceneComponent), float.MaxValue);
        foreach (var other in stones)
        {
            if (other is { HasNews: true, IsRunning: true })
            {
                Consider(other, other.Transform.Position, other.IsPrice && stone is null ? FewSteps
                    : _sign == other ? SignsInSight.Leaves : SignsInSight.Comes);
            }
        }

        foreach (var sign in Loop.Module<HangingSigns>().All)
        {
            if (sign is BoardInView { IsMark: false, HasNews: true } board)
                Consider(board, board.Rest, FewSteps);
        }

        _sign = best;

        void Consider(SceneComponent sign, Vector3 at, float farthest)
        {
            var distance = OnGround(at - place);
            if (distance > farthest)
                return;
            distance = OnGround(at - place - _way) - (sign == _sign ? Lead : 0)
                - ((building is not null && BuildingOf(sign) == building) || HasButton(sign) ? Kinship : 0);
            if (distance < least)
                (best, least) = (sign, distance);
        }
    }

    private static float OnGround(Vector3 way) => new Vector2(way.X, way.Z).Length();

    private static bool HasButton(SceneComponent sign) => sign is BoardInView { HasButton: true };

    private static BuildingView? BuildingOf(SceneComponent part) => part.Object.GetInParents<BuildingView>();

    /// <summary>Where he is going.</summary>
    private void Look(Vector3 place)
    {
        var step = place - _place;
        _place = place;
        var way = step.LengthSquared() > 1e-6f ? Vector3.Normalize(step) * Ahead : Vector3.Zero;
        _way = Vector3.Lerp(_way, way, MathF.Min(1, 6 * Loop.Clock.UnscaledDelta));
    }
}
