using Game.Ui;

namespace Game.UiViews;

/// <summary>
/// Gains set out to where they are counted, and what is spent bursts: over the window where it happens, and otherwise
/// behind what stands at the edges of the picture, which can be read all the time. Nothing is strung across the picture:
/// after a short way a gain is as good as there, and its counter swells.
/// </summary>
public sealed class UiFxView : UiView
{
    private const int PoolCount = 10;

    /// <summary>Seconds from one icon to the next.</summary>
    private const float AnimationInstanceInterval = 0.04f;

    private const float GoldenRatio = 1.618f;

    private int? _order;

    private TemplatePool<UiFxItemView>? _pool;

    public required Template<UiFxItemView> FxItemView { get; init; }

    public Color ColorSpent { get; init; }

    /// <summary>Seconds of a flight.</summary>
    private const float DurationMove = 0.3f;

    /// <summary>The longest way that one sees, in units of the canvas.</summary>
    public const float Reach = 240;

    /// <summary>How far the icons scatter before they set out: farther, they were a knot and no stream.</summary>
    private const float InitialPositionRadius = 12;

    private TemplatePool<UiFxItemView> Pool => _pool ??= new TemplatePool<UiFxItemView>(FxItemView, Object, PoolCount);

    /// <summary>Up to ten icons fly. Nobody is called back for nothing.</summary>
    /// <param name="flyComplete">Called for each icon that lands.</param>
    public Sequence CollectAdvanceAnimation(long rewardCount, Picture? icon, RectTransform source, RectTransform target,
        Action? complete = null, Action? flyComplete = null)
    {
        ChooseLayer();
        var all = new Sequence().EndWith(this);
        var (count, landed, isSeen) = ((int)Math.Min(PoolCount, rewardCount), 0, !IsBehindWindow(source));
        for (var i = 0; i < count; i++)
        {
            var item = Take(icon, Scattered(Middle(source), i));
            SetSeen(item, isSeen);
            all.Insert(i * AnimationInstanceInterval, Fly(item, Middle(target), () =>
            {
                flyComplete?.Invoke();
                if (++landed == count)
                    complete?.Invoke();
            }));
        }

        return all;
    }

    /// <summary>A single icon with its amount.</summary>
    public void CollectSimpleAnimation(long amount, Picture? icon, Vector3 start, RectTransform target, Action? complete)
    {
        ChooseLayer();
        var item = Take(icon, start);
        item.TextAmount.Value = $"+{amount.ToFormatNumber()}";
        item.TextAmount.Color = Color.White;
        new Sequence().Append(item.Transform.PopTo(1.2f)).Wait(0.3f)
            .Append(Fly(item, Middle(target), complete)).EndWith(this);
    }

    public void SpendingAnimation(long amount, Picture? icon, Vector3 start, Action? complete)
    {
        ChooseLayer();
        var item = Take(icon, start);
        item.TextAmount.Value = $"-{amount.ToFormatNumber()}";
        item.TextAmount.Color = ColorSpent;
        new Sequence()
            .Append(item.Transform.PopTo(1))
            .Join(item.Transform.MoveTo(Scattered(start, Loop.Random.Next(PoolCount)), 0.5f).Eased(Ease.OutCubic))
            .Append(item.Transform.ScaleTo(0.7f, Popping.SecondsOut).Eased(Ease.InQuad))
            .Call(() =>
            {
                Pool.Release(item);
                complete?.Invoke();
            }).EndWith(this);
    }

    /// <summary>What is in the air goes on unseen, as if something had come before it.</summary>
    public void Cover()
    {
        foreach (var item in _pool?.GetActiveTemplates() ?? [])
            SetSeen(item, false);
    }

    private bool IsWindowOpen() => Loop.Stage.Find<FocusScope>() is not null;

    private bool IsBehindWindow(RectTransform source) => source.Object.GetInParents<FocusScope>() is null && IsWindowOpen();

    /// <summary>Once for each flight, before its icons are there.</summary>
    private void ChooseLayer()
    {
        if (Object.GetInParents<Canvas>() is not { } canvas)
            return;
        _order ??= canvas.Order;
        canvas.Order = IsWindowOpen() ? _order.Value : 0;
    }

    private static void SetSeen(UiFxItemView item, bool value) =>
        (item.ImageIcon.Enabled, item.TextAmount.Enabled) = (value, value);

    private static Vector3 Middle(RectTransform rect) => rect.TransformPoint(new Vector3(rect.Rect.Center, 0));

    private UiFxItemView Take(Picture? icon, Vector3 start)
    {
        var item = Pool.GetFirstAvailable();
        item.Transform.Position = start;
        item.Transform.LocalScale = Vector3.Zero;
        SetSeen(item, true);
        item.TextAmount.Value = "";
        if (icon is not null)
            item.ImageIcon.Picture = icon;
        return item;
    }

    private Sequence Fly(UiFxItemView item, Vector3 target, Action? landed) => new Sequence()
        .Append(item.Transform.PopTo(1))
        .Append(item.Transform.MoveTo(Towards(target, item.Transform.Position), DurationMove).Eased(Ease.InQuad))
        .Join(item.Transform.ScaleTo(0.3f, DurationMove).Eased(Ease.InCubic))
        .Call(() =>
        {
            Pool.Release(item);
            landed?.Invoke();
        });

    private Vector3 Towards(Vector3 target, Vector3 start)
    {
        var (way, reach) = (target - start, Reach * Transform.WorldScale.X);
        return way.Length() > reach ? start + Vector3.Normalize(way) * reach : target;
    }

    /// <summary>Turning by the golden ratio, no two icons lie upon each other.</summary>
    private Vector3 Scattered(Vector3 middle, int index)
    {
        var (sin, cos) = MathF.SinCos(index * GoldenRatio * MathF.PI + Loop.Random.NextSingle());
        var scale = Transform.WorldScale.X;
        return middle + new Vector3(cos, sin, 0) * InitialPositionRadius * scale * MathF.Sqrt((index + 1f) / PoolCount);
    }
}
