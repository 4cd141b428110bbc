namespace Content.Units;

/// <summary>Makes people step aside who would cover this sign on the ground.</summary>
internal sealed class StaysVisible : SceneComponent
{
    protected override void OnEnabled() => Loop.Module<HeroClearance>().Sign = Transform;

    protected override void OnDisabled() => Loop.Module<HeroClearance>().Sign = null;
}
