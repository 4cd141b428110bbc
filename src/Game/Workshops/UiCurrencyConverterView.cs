using Game.Rewards;
using Game.Ui;
using Utils;

namespace Game.Workshops;

/// <summary>What a workshop takes in and gives out.</summary>
public sealed class UiCurrencyConverterView : UiView
{
    private PartSwitch? _megaSpeed;
    private PartSwitch? _speedup;
    private int _lastSeconds = -1;
    private bool _isOffered;

    public CurrencyConverterOnView ConverterOnView { get; set; } = null!;

    public UiCurrencyConverterItem UiCurrencyViewBaseOut { get; set; } = null!;

    public SceneObject RootIsFull { get; set; } = null!;

    public Text TextStateOnOutCount { get; set; } = null!;

    /// <summary>How much waits there.</summary>
    public SceneObject RootStock { get; set; } = null!;

    /// <summary>Shown while the workshop is hurried.</summary>
    public SceneObject StateMegaSpeed { get; set; } = null!;

    public Text TextTimerMegaSpeed { get; set; } = null!;

    /// <summary>Hurries the workshop for an advertisement.</summary>
    public ButtonRewardSmart ButtonSpeedup { get; set; } = null!;

    public Button ButtonTickets { get; set; } = null!;

    /// <summary>Told when the workshop can be hurried again.</summary>
    public Action? Offered { get; set; }

    /// <summary>One wants to know how long it will go on working, and only while it doesn't, what it needs.</summary>
    public void ShowWork(bool isWorking)
    {
        RootStock.Active = isWorking;
        ConverterOnView.Object.Active = UiCurrencyViewBaseOut.TextCaptionRecipe.Object.Active = !isWorking;
    }

    public void ShowStateMegaSpeed(bool value, int leftTime)
    {
        (_megaSpeed ??= new PartSwitch(StateMegaSpeed)).Set(value);
        if (!StateMegaSpeed.Active || leftTime == _lastSeconds)
            return;
        _lastSeconds = leftTime;
        TextTimerMegaSpeed.Value = leftTime.ToHmsString();
    }

    public void ShowSpeedUpButton(bool value, bool hasTickets)
    {
        ButtonTickets.Object.Active = value && hasTickets;
        if (value && hasTickets)
            ButtonSpeedup.Object.Active = false;
        else
            (_speedup ??= new PartSwitch(ButtonSpeedup.Object)).Set(value);
        if (value && !_isOffered)
            Offered?.Invoke();
        _isOffered = value;
    }
}
