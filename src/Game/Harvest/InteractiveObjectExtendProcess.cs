using Game.Entities;
using Game.Ui;

namespace Game.Harvest;

/// <summary>
/// Harvesting takes one long piece of work instead of blows. The unit drives it, and strikes once when it is done.
/// </summary>
public class InteractiveObjectExtendProcess : ObjectComponent
{
    public required UiInteractView UiInteractView { get; init; }

    /// <summary>Seconds.</summary>
    public float ProcessDuration { get; init; } = 1;

    // What the unit plays before, during and after the work.

    public string StartCharacterTrigger { get; init; } = "";

    public string StartCharacterAnimationClip { get; init; } = "";

    public string IdleCharacterTrigger { get; init; } = "";

    public string IdleCharacterAnimationClip { get; init; } = "";

    public string EndCharacterTrigger { get; init; } = "";

    public string EndCharacterAnimationClip { get; init; } = "";

    /// <summary>Somebody is at it: others look for something else.</summary>
    public bool HasActiveProcess { get; private set; }

    public void SetHasActiveProcess(bool value) => HasActiveProcess = value;

    public override void Init() => Entity.AddInteractiveObjectExtendProcess(this);

    public void StartProcess()
    {
        UiInteractView.SetActive(true);
        UiInteractView.SetProgress(0);
    }

    public void SetProgress(float progress) => UiInteractView.SetProgress(progress);

    public void EndProcess() => UiInteractView.SetActive(false);

    protected override void OnCreated() => UiInteractView.Object.Active = false;
}
