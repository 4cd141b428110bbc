using Content.Theme;
using Game.Units;
using Game.World;

namespace Content.Places;

/// <summary>
/// From afar a bolt says that the machine is ready. How long it still rests, and what would spare the waiting, only concerns
/// who stands there.
/// </summary>
internal sealed class MachinePlate : PlateText
{
    private readonly Image _ready = Mark(Signs.Bolt, Tone.Reward, 200).At(Side.Center, 0, 35);
    private readonly Image _clock = Cost(Signs.Clock, Tone.Neutral);

    /// <param name="frame">Of the stone: it fills while the hero gets ready.</param>
    public MachinePlate(Image frame) : base(Tags.Strip())
    {
        var (film, ticket) = (Cost(Signs.Film, Tone.Buy), Cost(Signs.Ticket, Tone.Ticket));
        var time = Labels.Number("", 62);
        var rest = new Box().Fitting().And(new Row { Alignment = Side.Center, Spacing = 12 })
            .With(new Box().Sized(Tags.CellHeight, Tags.CellHeight).With(film, ticket, _clock), time);
        View = new UiCanvasMachineView
        {
            FreeRoot = _ready.Object,
            RewardedRoot = rest.Object,
            RootIconCurrencyVideo = film.Object,
            RootIconCurrencyTicket = ticket.Object,
            RootLoaderAd = _clock.Object,
            TextCooldown = time,
            ImageProgressBarZone = frame,
        };
        this.Stretched().With(_ready, Board.With(rest));
        Arrange();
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
        Board.Object.Active = IsOpen && HasNews && !(_clock.Object.Active && IsHeroFighting());
    }

    /// <summary>Then he isn't here for the machine, and can't do anything but wait.</summary>
    private bool IsHeroFighting() =>
        Loop.Module<HeroOnStage>().Hero?.Get<CharacterView>() is { IsFighting: true } or { Rival: not null };

    private static Image Cost(Sign sign, Tone tone) => Mark(sign, tone, Tags.CellHeight).At(Side.Center);

    private static Image Mark(Sign sign, Tone tone, float size) => Labels.Sign(sign, size, tone.Light);
}
