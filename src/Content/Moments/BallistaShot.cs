using System.Numerics;
using Content.Clips;
using Content.Effects;
using Content.Models;
using Content.Outposts;
using Engine.Animation;
using Engine.Scenes;

namespace Content.Moments;

/// <summary>Drawn, held, let go; the bolt flies in an arc with a band of light, and the ground leaps where it strikes.</summary>
public static class BallistaShot
{
    /// <summary>The bow with a bolt that can leave it.</summary>
    public static SceneObject Make(int level)
    {
        var bow = SiegeBallista.Bow(level, isLoaded: true);
        bow.Components.Add(new ClipPlayer());
        return bow;
    }

    /// <param name="bow">Turns on its foot and looks at the target.</param>
    /// <param name="arrive">The moment for the damage.</param>
    public static void Play(SceneObject bow, Vector3 target, Action arrive) => new Moment(bow)
        .At(0).Do(bow, MachineClips.BallistaShot).Sound("BallistaActivation")
        .At(MachineClips.BallistaShot.Seconds * 0.51).Call(() => Loose(bow, target, arrive)).Quake(0.12f, 0.2f)
            .Sound("BallistaAttack");

    private static void Loose(SceneObject bow, Vector3 target, Action arrive)
    {
        var muzzle = bow.Transform.TransformPoint(new Vector3(0, 1, 1.3f));
        BattleEffects.Twang.Show(muzzle - Vector3.UnitY * 1.3f, 1, bow.Transform.Forward);
        Shots.Loose(bow.Scene!, muzzle, () => target, Palette.Gold, 2.6f, 24, () =>
        {
            BattleEffects.Quake.Show(target, 1.2f);
            MomentEffects.Crash.Show(target);
            bow.Quake(0.28f, 0.35f);
            bow.Sound("GroundStruck");
            arrive();
        });
    }
}
