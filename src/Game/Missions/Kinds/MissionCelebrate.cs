using Game.Tables;
using Game.World;
using R3;

namespace Game.Missions;

/// <summary>A mission that shows the celebration. The player only has to watch it.</summary>
[Kind(MissionTypes.Celebrate)]
public sealed class MissionCelebrate(IUiCelebrationViewPresenter celebrationView, PresentationQueue presentationQueue) : Mission
{
    /// <summary>Seconds before the celebration, so that the player can read the card first.</summary>
    private const float StartDelay = 3;

    public override bool HasSteps => false;

    public override string GetCaption() => CaptionTemplate;

    protected override void Init() =>
        presentationQueue.Add(Presentation.News, () => celebrationView.Open(Complete), StartDelay).AddTo(Disposable);
}
