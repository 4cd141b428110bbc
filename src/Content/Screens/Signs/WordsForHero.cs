using System.Numerics;
using Engine.Scenes;
using Engine.Ui;
using Game.Models.Character;

namespace Content.Screens;

/// <summary>Shows something only while the hero is near. From afar it would be one word among twenty.</summary>
/// <param name="badge">The lock that is seen instead from afar.</param>
/// <param name="number">Stands at the lock if it is the player's own level: of a building it would say nothing.</param>
/// <param name="star">While it is shown, the number ends the sentence: "Level" and five are one thing to read.</param>
/// <param name="end">Keeps room for it behind the words.</param>
internal sealed class WordsForHero(SceneObject words, SceneObject badge, RectTransform number,
    SceneObject star, SceneObject end) : SceneComponent
{
    private static readonly Vector2 FromLockToWords = new(106, 262);

    private const float Near = 3.4f;

    /// <summary>The sign rises by so much, lest the hero hide it.</summary>
    private const float Rise = 1.1f;

    private Vector2 _atLock;

    protected override void OnCreated()
    {
        words.Active = false;
        _atLock = number.AnchoredPosition;
    }

    protected override void OnUpdate()
    {
        number.Object.Active = star.Active;
        // What he is at work on would lie behind them.
        var isNear = Loop.Module<HeroOnStage>().Hero is { } hero
            && hero.Get<CharacterView>() is not { IsHarvesting: true }
            && Vector3.DistanceSquared(hero.Transform.Position, Object.Parent!.Transform.Position) < Near * Near;
        if (isNear == words.Active)
            return;
        (words.Active, badge.Active) = (isNear, !isNear);
        end.Active = star.Active;
        number.AnchoredPosition = _atLock + (isNear && star.Active ? FromLockToWords : Vector2.Zero);
        Transform.LocalPosition += new Vector3(0, isNear ? Rise : -Rise, 0);
    }
}
