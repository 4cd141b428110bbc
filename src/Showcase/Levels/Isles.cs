/*
 * Shows each isle twice, once with the flag atKeep false and once with it true. The base class
 * holds the isle's static Build method as a delegate and calls it when the exhibit is built, so
 * the small classes only pair a method with a flag. Whatever appears in the scene comes from that
 * method.
 */
using Content.Isles;
using Engine.Scenes;

namespace Showcase.Levels;

public abstract class IsleExhibit(Action<Scene, bool?> build, bool atKeep) : Exhibit
{
    public override string Group => "Isles";

    public override float PictureAfter => 2.55f;

    /// <summary>
    /// The delegate takes a nullable flag, but from here it gets only true or false, never null.
    /// </summary>
    public override void Build(Scene scene) => build(scene, atKeep);
}

/// <summary>
/// Landing and Keep share one builder, so a change to GullRockIsle.Build shows in both exhibits.
/// </summary>
public sealed class Isle01Landing() : IsleExhibit(GullRockIsle.Build, false);

public sealed class Isle01Keep() : IsleExhibit(GullRockIsle.Build, true);

public sealed class Isle02Landing() : IsleExhibit(Driftwood.Build, false);

public sealed class Isle02Keep() : IsleExhibit(Driftwood.Build, true);

public sealed class Isle03Landing() : IsleExhibit(Mossback.Build, false);

public sealed class Isle03Keep() : IsleExhibit(Mossback.Build, true);

public sealed class Isle04Landing() : IsleExhibit(Twins.Build, false);

public sealed class Isle04Keep() : IsleExhibit(Twins.Build, true);

public sealed class Isle05Landing() : IsleExhibit(Saltmarsh.Build, false);

public sealed class Isle05Keep() : IsleExhibit(Saltmarsh.Build, true);

public sealed class Isle06Landing() : IsleExhibit(Ember.Build, false);

public sealed class Isle06Keep() : IsleExhibit(Ember.Build, true);

public sealed class Isle07Landing() : IsleExhibit(OldQuay.Build, false);

public sealed class Isle07Keep() : IsleExhibit(OldQuay.Build, true);

public sealed class Isle08Landing() : IsleExhibit(Thornwood.Build, false);

public sealed class Isle08Keep() : IsleExhibit(Thornwood.Build, true);

public sealed class Isle09Landing() : IsleExhibit(Storm.Build, false);

public sealed class Isle09Keep() : IsleExhibit(Storm.Build, true);

public sealed class Isle10Landing() : IsleExhibit(Crown.Build, false);

public sealed class Isle10Keep() : IsleExhibit(Crown.Build, true);
