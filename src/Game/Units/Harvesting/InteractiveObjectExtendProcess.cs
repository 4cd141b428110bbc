using Game.Entities;
using Game.Ui;

namespace Game.Units;

/// <summary>
/// Makes an object take one long process to harvest instead of several hits. The unit controls the process, and hits the
/// object once at its end.
/// </summary>
public class InteractiveObjectExtendProcess : ObjectComponent
{
    public required UiInteractView UiInteractView { get; init; }

    /// <summary>Duration of the process in seconds.</summary>
    public float ProcessDuration { get; init; } = 1;

    // Animations of the unit before, during and after the process.

    public string StartCharacterTrigger { get; init; } = "";

    public string StartCharacterAnimationClip { get; init; } = "";

    public string IdleCharacterTrigger { get; init; } = "";

    public string IdleCharacterAnimationClip { get; init; } = "";

    public string EndCharacterTrigger { get; init; } = "";

    public string EndCharacterAnimationClip { get; init; } = "";

    /// <summary>Whether a unit is harvesting the object. Others choose another object then.</summary>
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
