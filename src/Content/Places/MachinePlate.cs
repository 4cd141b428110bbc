using Content.Theme;
using Engine.Ui;
using Engine.Ui.Layout;
using Game.World;

namespace Content.Places;

/// <summary>
/// From afar a bolt says that the machine is ready. How long it still rests, and what would spare the waiting, only concerns
/// who stands there.
/// </summary>
internal sealed class MachinePlate : PlateText
{
    private readonly Image _ready = Mark(Signs.Bolt, Tone.Reward, 200).At(Side.Center, 0, 35);

    /// <param name="frame">Of the stone: it fills while the hero gets ready.</param>
    public MachinePlate(Image frame) : base(Tags.Strip())
    {
        var (film, ticket, clock) = (Cost(Signs.Rest, Tone.Buy), Cost(Signs.Ticket, Tone.Ticket), Cost(Signs.Clock, Tone.Neutral));
        var time = Labels.Number("", 62);
        var rest = new Box().Fitting().And(new Row { Alignment = Side.Center, Spacing = 12 })
            .With(new Box().Sized(Tags.CellHeight, Tags.CellHeight).With(film, ticket, clock), time);
        View = new UiCanvasMachineView
        {
            FreeRoot = _ready.Object,
            RewardedRoot = rest.Object,
            RootIconCurrencyVideo = film.Object,
            RootIconCurrencyTicket = ticket.Object,
            RootLoaderAd = clock.Object,
            TextCooldown = time,
            ImageProgressBarZone = frame,
        };
        this.Stretched().With(_ready, Board.With(rest));
        Arrange();

        static Image Cost(Sign sign, Tone tone) => Mark(sign, tone, Tags.CellHeight).At(Side.Center);
    }

    public UiCanvasMachineView View { get; }

    /// <inheritdoc/>
    public override bool IsBlank => HasNews && !IsOpen;

    /// <inheritdoc/>
    public override bool HasNews => !_ready.Object.Active;

    /// <inheritdoc/>
    public override bool IsForVisitors => true;

    protected override void Arrange()
    {
        base.Arrange();
        _ready.Enabled = !IsOpen;
    }

    protected override void OnUpdate()
    {
        base.OnUpdate();
        Board.Object.Active = IsOpen && HasNews;
    }

    private static Image Mark(Sign sign, Tone tone, float size) => Labels.Sign(sign, size, tone.Light);
}
