using Game.Effects;
using R3;

namespace Game.Units;

/// <param name="Parameters">The anchor, then whether the effect leaves it, then whether it turns like it.</param>
public readonly record struct AnimationVfxDto(Template? VfxTemplate, string Parameters);

/// <summary>Turns the events of a body's clips into what happens in the game.</summary>
public class AnimationHelper : SceneComponent
{
    public const string ATTACK_SPEED_MULTIPLIER = "AttackSpeedMultiplier";

    /// <summary>Whatever is shown here tells the end of the unit.</summary>
    internal const string DeathAnchor = "VfxPointDeath";

    private const float EffectSeconds = 3;

    /// <summary>Of a body with its tools.</summary>
    private const float ViewRadius = 2;

    private readonly Subject<Unit> _onAttackEventFromAnimation = new();
    private readonly Subject<Unit> _onDeathEvent = new();
    private readonly Dictionary<string, Transform> _containersTransformsByName = [];
    private SignalBus? _signalBus;
    private PoolController? _poolController;
    private CharacterView? _characterView;

    /// <summary>The blow lands now.</summary>
    public Observable<Unit> OnAttackEventFromAnimation => _onAttackEventFromAnimation;

    public Observable<Unit> OnDeathEvent => _onDeathEvent;

    public StateAnimator? Animator => Get<StateAnimator>();

    public void Construct(SignalBus signalBus, PoolController poolController) =>
        (_signalBus, _poolController) = (signalBus, poolController);

    public void SetCharacterView(CharacterView characterView) => _characterView = characterView;

    public float GetAnimationDurationByContainsValue(string name) =>
        name.Length > 0 ? Animator?.ClipLength(name) ?? 0 : 0;

    /// <summary>A clip that is longer than the time from strike to strike is played faster.</summary>
    public void RecalculateAttackTime(float attackSpeed, string clipName)
    {
        if (Animator is not { } animator || !animator.HasParameter(ATTACK_SPEED_MULTIPLIER))
            return;
        var duration = GetAnimationDurationByContainsValue(clipName);
        animator.SetFloat(ATTACK_SPEED_MULTIPLIER, attackSpeed < duration ? duration / attackSpeed : 1);
    }

    public bool CheckRenderIsVisible() =>
        Loop.Module<MainCamera>().Sees(Transform.Position, ViewRadius);

    /// <summary>Anchors have come or gone.</summary>
    public void UpdateCacheTransformByName() => _containersTransformsByName.Clear();

    /// <summary>The helper's own place if there is no such anchor.</summary>
    public Transform GetTransformByName(string name)
    {
        if (!_containersTransformsByName.TryGetValue(name, out var anchor) || !anchor.Exists())
            _containersTransformsByName[name] = anchor = Search(Object, name)?.Transform ?? Transform;
        return anchor;
    }

    public SceneObject? VfxCreate(AnimationVfxDto data)
    {
        var parameters = data.Parameters.Split(',', StringSplitOptions.TrimEntries);
        return VfxCreate(data.VfxTemplate, parameters[0], IsTrue(1), IsTrue(2));

        bool IsTrue(int index) => parameters.ElementAtOrDefault(index) == "true";
    }

    public SceneObject? VfxCreate(Template? template, string rootPointTransform, bool detachFromParent,
        bool alignWithParent)
    {
        if (template is null || _poolController is null)
        {
            Log.Error("AnimationHelper error " + (template is null ? "data.VfxTemplate is NULL; scene object name = "
                : "_poolController is NULL ") + Object.Name, this);
            return null;
        }

        var anchor = GetTransformByName(rootPointTransform);
        if (_poolController.SpawnSceneObject(template, anchor, EffectSeconds) is not { } effect)
            return null;
        if (detachFromParent)
            effect.SetParent(null, keepWorldPlace: true);
        effect.Transform.Position = anchor.Position;
        effect.Transform.Rotation = alignWithParent ? anchor.Rotation : Quaternion.Identity;
        if (rootPointTransform == DeathAnchor)
            _onDeathEvent.OnNext(Unit.Default);
        return effect;
    }

    protected override void OnEnabled()
    {
        if (Animator is { } animator)
            animator.Happened += Hear;
    }

    protected override void OnDisabled()
    {
        if (Animator is { } animator)
            animator.Happened -= Hear;
    }

    private void Hear(ClipEvent happened)
    {
        switch (happened.Name)
        {
            case "AttackEvent":
                _onAttackEventFromAnimation.OnNext(Unit.Default);
                break;
            case "DestroyEvent":
                Destroy();
                break;
            case "OnVfxAnimation" when _poolController is not null && CheckRenderIsVisible():
                VfxCreate(new AnimationVfxDto(happened.Argument as Template, happened.Text));
                break;
            case "PlaySound" when IsHeard():
                _signalBus?.Fire(new SignalPlaySoundFx(happened.Argument as SoundFxData));
                break;
            case "ResetSound" when IsHeard():
                _signalBus?.Fire(new SignalPlaySoundFxResetSteps(happened.Argument as SoundFxData));
                break;
        }
    }

    /// <summary>With dozens of people about, only the hero's own steps are heard.</summary>
    private bool IsHeard() => _characterView is null or { IsMainPlayer: true };

    private static SceneObject? Search(SceneObject at, string name)
    {
        foreach (var child in at.Children)
        {
            if (child.Active && (child.Name == name ? child : Search(child, name)) is { } found)
                return found;
        }

        return null;
    }
}
