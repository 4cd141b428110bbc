using Content.Models;
using Content.Theme;
using Game.Battle;
using Game.Units;
using Game.World;

namespace Content.Places;

/// <summary>
/// Sign of a machine. From a distance, it only shows whether the machine is ready. A hero who stands there also sees the
/// remaining cooldown. If standing there costs something, he sees that as soon as he is near.
/// </summary>
internal sealed class MachinePlate : ZoneSignContent
{
    private readonly Image _ready = Mark(UiIcons.Bolt, Tone.Reward, 200).At(Side.Center, 0, 35);
    private readonly Image _clock = Cost(UiIcons.Clock, Tone.Neutral);
    private readonly Text _advice = Advice("general_pay_by_staying");
    private readonly Text _reentryAdvice = Advice("general_pay_by_reentry");
    private bool _wasActive;

    /// <param name="ring">Ring around the stone. It fills while the hero is getting ready.</param>
    public MachinePlate(Image ring) : base(WorldBoards.Board())
    {
        var film = Cost(UiIcons.Film, Tone.Buy);
        var ticket = Cost(UiIcons.Ticket, Tone.Ticket);
        var time = Labels.Number("", 62);
        var rest = new Box().Fitting().And(new Row { Alignment = Side.Center, Spacing = 12 })
            .With(new Box().Sized(WorldBoards.CellHeight, WorldBoards.CellHeight).With(film, ticket, _clock), time);
        View = new UiCanvasMachineView
        {
            FreeRoot = _ready.Object,
            RewardedRoot = rest.Object,
            RootIconCurrencyVideo = film.Object,
            RootIconCurrencyTicket = ticket.Object,
            RootLoaderAd = _clock.Object,
            TextCooldown = time,
            ImageProgressBarZone = ring,
        };
        this.Stretched().With(_ready, Board.With(_advice, _reentryAdvice, rest));
        Arrange();
    }

    public UiCanvasMachineView View { get; }

    /// <inheritdoc/>
    public override bool IsBlank => HasContent && !IsOpen;

    /// <inheritdoc/>
    public override bool HasContent => !_ready.Object.Active;

    /// <inheritdoc/>
    public override bool IsForVisitors => !HasPrice;

    private bool HasPrice => HasContent && !_clock.Object.Active;

    protected override void Arrange()
    {
        base.Arrange();
        _ready.Enabled = !IsOpen;
    }

    protected override void OnUpdate()
    {
        base.OnUpdate();
        Zone.MeshRenderer!.Mesh = HasPrice ? SteppingStone.Toll : SteppingStone.Slab;
        Board.Object.Active = IsOpen && HasContent && !(_clock.Object.Active && IsHeroFighting());
    }

    /// <summary>After a volley, the hero still stands there. The next one isn't paid until he has left.</summary>
    protected override void OnLateUpdate()
    {
        // In the frame in which the hero arrives, the ring is still empty.
        var hasBeenUsed = _wasActive && Zone.IsActive && View.ImageProgressBarZone!.Fill == 0;
        _wasActive = Zone.IsActive;
        _advice.Object.Active = HasPrice && !hasBeenUsed;
        _reentryAdvice.Object.Active = HasPrice && hasBeenUsed;
    }

    /// <summary>The cooldown is hidden then, since the hero isn't there for the machine and could only wait.</summary>
    private bool IsHeroFighting() =>
        Loop.Module<HeroLocator>().Hero?.Get<CharacterView>() is { IsFighting: true } or { AttackedUnit: not null };

    private static Image Cost(VectorIcon sign, Tone tone) => Mark(sign, tone, WorldBoards.CellHeight).At(Side.Center);

    private static Image Mark(VectorIcon sign, Tone tone, float size) => Labels.Sign(sign, size, tone.Light);
}
