using Game.Ui;

namespace Game.UiViews;

/// <summary>
/// Animates gained and spent currencies. Gains fly a short distance towards their counter, and spent currencies pop up and
/// disappear. The icons are drawn in front of an open window, or behind the HUD if there is none, so that the HUD stays
/// readable.
/// </summary>
public sealed class UiFxView : UiView
{
    private const int PoolCount = 10;

    /// <summary>Seconds between two icons.</summary>
    private const float AnimationInstanceInterval = 0.04f;

    private const float GoldenRatio = 1.618f;

    /// <summary>Seconds for which an icon flies.</summary>
    private const float DurationMove = 0.3f;

    /// <summary>Maximum distance that an icon flies, in canvas units.</summary>
    public const float MaxFlyDistance = 240;

    /// <summary>
    /// Radius in which the icons are scattered at the start, in canvas units. With a larger one, they look like a cluster
    /// instead of a stream.
    /// </summary>
    private const float InitialPositionRadius = 12;

    private int? _defaultOrder;

    private TemplatePool<UiFxItemView>? _pool;

    public required Template<UiFxItemView> FxItemView { get; init; }

    public Color ColorSpent { get; init; }

    private TemplatePool<UiFxItemView> Pool => _pool ??= new TemplatePool<UiFxItemView>(FxItemView, Object, PoolCount);

    /// <summary>
    /// Lets icons fly from one element to another, at most <see cref="PoolCount"/>. If the amount is 0, no callback is
    /// called.
    /// </summary>
    /// <param name="flyComplete">Called for each icon that arrives.</param>
    public Sequence CollectAdvanceAnimation(long rewardCount, Picture? icon, RectTransform source, RectTransform target,
        Action? complete = null, Action? flyComplete = null)
    {
        ChooseLayer();
        var animation = new Sequence().EndWith(this);
        var count = (int)Math.Min(PoolCount, rewardCount);
        var arrivedCount = 0;
        var isVisible = !IsBehindWindow(source);
        for (var i = 0; i < count; i++)
        {
            var startPosition = GetInitialGoldenRatioPosition(source.GetHintPosition(Side.Center), i);
            var item = TakeItem(icon, startPosition);
            SetVisible(item, isVisible);
            animation.Insert(i * AnimationInstanceInterval, CreateFlight(item, target.GetHintPosition(Side.Center), OnArrived));
        }

        return animation;

        void OnArrived()
        {
            flyComplete?.Invoke();
            arrivedCount++;
            if (arrivedCount == count)
                complete?.Invoke();
        }
    }

    /// <summary>Lets a single icon with the amount fly.</summary>
    public void CollectSimpleAnimation(long amount, Picture? icon, Vector3 startPosition, RectTransform target, Action? complete)
    {
        ChooseLayer();
        var item = TakeItem(icon, startPosition);
        item.TextAmount.Value = $"+{amount.ToFormatNumber()}";
        item.TextAmount.Color = Color.White;
        new Sequence().Append(item.Transform.PopTo(1.2f)).Wait(0.3f)
            .Append(CreateFlight(item, target.GetHintPosition(Side.Center), complete)).EndWith(this);
    }

    public void SpendingAnimation(long amount, Picture? icon, Vector3 startPosition, Action? complete)
    {
        ChooseLayer();
        var item = TakeItem(icon, startPosition);
        item.TextAmount.Value = $"-{amount.ToFormatNumber()}";
        item.TextAmount.Color = ColorSpent;

        var endPosition = GetInitialGoldenRatioPosition(startPosition, Loop.Random.Next(PoolCount));
        new Sequence()
            .Append(item.Transform.PopTo(1))
            .Join(item.Transform.MoveTo(endPosition, 0.5f).Eased(Ease.OutCubic))
            .Append(item.Transform.ScaleTo(0.7f, PopAnimations.SecondsOut).Eased(Ease.InQuad))
            .Call(() =>
            {
                Pool.Release(item);
                complete?.Invoke();
            }).EndWith(this);
    }

    /// <summary>
    /// Hides the icons that are still flying, because a window has opened in front of them. Their callbacks are still
    /// called.
    /// </summary>
    public void Cover()
    {
        foreach (var item in _pool?.GetActiveTemplates() ?? [])
            SetVisible(item, false);
    }

    private bool IsWindowOpen() => Loop.Stage.Find<FocusScope>() is not null;

    private bool IsBehindWindow(RectTransform source) => source.Object.GetInParents<FocusScope>() is null && IsWindowOpen();

    /// <summary>Moves the canvas in front of the open window or behind the HUD. Called once for each animation.</summary>
    private void ChooseLayer()
    {
        if (Object.GetInParents<Canvas>() is not { } canvas)
            return;

        _defaultOrder ??= canvas.Order;
        canvas.Order = IsWindowOpen() ? _defaultOrder.Value : 0;
    }

    private static void SetVisible(UiFxItemView item, bool isVisible)
    {
        item.ImageIcon.Enabled = isVisible;
        item.TextAmount.Enabled = isVisible;
    }

    private UiFxItemView TakeItem(Picture? icon, Vector3 startPosition)
    {
        var item = Pool.GetFirstAvailable();
        item.Transform.Position = startPosition;
        item.Transform.LocalScale = Vector3.Zero;
        SetVisible(item, true);
        item.TextAmount.Value = "";
        if (icon is not null)
            item.ImageIcon.Picture = icon;
        return item;
    }

    private Sequence CreateFlight(UiFxItemView item, Vector3 target, Action? complete) => new Sequence()
        .Append(item.Transform.PopTo(1))
        .Append(item.Transform.MoveTo(LimitDistance(target, item.Transform.Position), DurationMove).Eased(Ease.InQuad))
        .Join(item.Transform.ScaleTo(0.3f, DurationMove).Eased(Ease.InCubic))
        .Call(() =>
        {
            Pool.Release(item);
            complete?.Invoke();
        });

    private Vector3 LimitDistance(Vector3 target, Vector3 startPosition)
    {
        var path = target - startPosition;
        var maxDistance = MaxFlyDistance * Transform.WorldScale.X;
        return path.Length() > maxDistance ? startPosition + Vector3.Normalize(path) * maxDistance : target;
    }

    /// <summary>Returns a position near the start. Turning by the golden ratio keeps the icons apart.</summary>
    private Vector3 GetInitialGoldenRatioPosition(Vector3 startPosition, int index)
    {
        var (sin, cos) = MathF.SinCos(index * GoldenRatio * MathF.PI + Loop.Random.NextSingle());
        var scale = Transform.WorldScale.X;
        return startPosition + new Vector3(cos, sin, 0) * InitialPositionRadius * scale * MathF.Sqrt((index + 1f) / PoolCount);
    }
}
