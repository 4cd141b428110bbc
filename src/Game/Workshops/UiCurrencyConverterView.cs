using Game.Rewards;
using Game.Ui;
using Utils;

namespace Game.Workshops;

/// <summary>Shows the recipe, the stock and the progress of a workshop.</summary>
public sealed class UiCurrencyConverterView : UiView
{
    private PartSwitch? _megaSpeedSwitch;
    private PartSwitch? _speedupSwitch;
    private int _lastSeconds = -1;
    private bool _isOffered;

    public CurrencyConverterOnView ConverterOnView { get; set; } = null!;

    public UiCurrencyConverterItem UiCurrencyViewBaseOut { get; set; } = null!;

    public SceneObject RootIsFull { get; set; } = null!;

    public Text TextStateOnOutCount { get; set; } = null!;

    /// <summary>Shows the amount of material in stock.</summary>
    public SceneObject RootStock { get; set; } = null!;

    /// <summary>Shown while the workshop is sped up.</summary>
    public SceneObject StateMegaSpeed { get; set; } = null!;

    public Text TextTimerMegaSpeed { get; set; } = null!;

    /// <summary>Speeds up the workshop in return for an advertisement.</summary>
    public ButtonRewardSmart ButtonSpeedup { get; set; } = null!;

    public Button ButtonTickets { get; set; } = null!;

    /// <summary>Called when the player can speed up the workshop again.</summary>
    public Action? Offered { get; set; }

    /// <summary>Shows the stock while the workshop is working, and its recipe while it isn't.</summary>
    public void ShowWork(bool isWorking)
    {
        RootStock.Active = isWorking;
        UiCurrencyViewBaseOut.TextCaptionRecipe.Object.Active = !isWorking;
        ConverterOnView.Object.Active = !isWorking;
    }

    public void ShowStateMegaSpeed(bool isVisible, int leftTime)
    {
        _megaSpeedSwitch ??= new PartSwitch(StateMegaSpeed);
        _megaSpeedSwitch.Set(isVisible);
        if (!StateMegaSpeed.Active || leftTime == _lastSeconds)
            return;

        _lastSeconds = leftTime;
        TextTimerMegaSpeed.Value = leftTime.ToHmsString();
    }

    public void ShowSpeedUpButton(bool isVisible, bool hasTickets)
    {
        ButtonTickets.Object.Active = isVisible && hasTickets;
        if (isVisible && hasTickets)
        {
            ButtonSpeedup.Object.Active = false;
        }
        else
        {
            _speedupSwitch ??= new PartSwitch(ButtonSpeedup.Object);
            _speedupSwitch.Set(isVisible);
        }

        if (isVisible && !_isOffered)
            Offered?.Invoke();
        _isOffered = isVisible;
    }
}
