using Game.Effects;
using Game.Tables;
using R3;

namespace Game.Units;

/// <param name="Parameters">
/// Three values separated by commas: the name of the anchor, whether the effect is detached from it, and whether it has the
/// same rotation.
/// </param>
public readonly record struct AnimationVfxDto(Template? VfxTemplate, string Parameters);

/// <summary>The parameters of an <see cref="AnimationVfxDto"/>.</summary>
internal readonly record struct ParamVfx(string Anchor, bool IsDetached, bool IsAligned)
{
    public static ParamVfx Parse(string text)
    {
        var values = text.Split(',', StringSplitOptions.TrimEntries);
        return new ParamVfx(values[0], IsTrue(1), IsTrue(2));

        bool IsTrue(int index) => values.ElementAtOrDefault(index) == "true";
    }
}

/// <summary>Handles the events in the animation clips of a model, such as hits, effects and sounds.</summary>
public class AnimationHelper : SceneComponent
{
    public const string ATTACK_SPEED_MULTIPLIER = "AttackSpeedMultiplier";

    /// <summary>Animator value: whether the person carries goods.</summary>
    public const string Stack = "Stack";

    /// <summary>Animator value: whether the person waves.</summary>
    public const string Waving = "waving";

    /// <summary>Animator value: whether the person is displayed in a window.</summary>
    public const string Presenting = "present";

    /// <summary>Clip event: the weapon hits, or an arrow is shot.</summary>
    public const string AttackEvent = nameof(AttackEvent);

    /// <summary>Clip event: plays the sound in its argument. Only the sounds of the hero are audible.</summary>
    public const string PlaySound = nameof(PlaySound);

    /// <summary>Clip event: the sounds in its argument, such as steps, start again with the first one.</summary>
    public const string ResetSound = nameof(ResetSound);

    /// <summary>Clip event: shows the effect in its argument. The text is an <see cref="AnimationVfxDto.Parameters"/>.</summary>
    public const string OnVfxAnimation = nameof(OnVfxAnimation);

    /// <summary>Effects at this anchor also report the death of the unit.</summary>
    internal const string DeathAnchor = "VfxPointDeath";

    private const float EffectSeconds = 3;

    /// <summary>Radius of a model including its tools, in world units.</summary>
    private const float ViewRadius = 2;

    private readonly Subject<Unit> _onAttackEventFromAnimation = new();
    private readonly Subject<Unit> _onDeathEvent = new();
    private readonly Dictionary<string, Transform> _containersTransformsByName = [];
    private readonly Dictionary<string, ParamVfx> _parametersCache = [];
    private SignalBus? _signalBus;
    private PoolController? _poolController;
    private CharacterView? _characterView;

    /// <summary>Raised at the moment of an attack animation when the hit happens.</summary>
    public Observable<Unit> OnAttackEventFromAnimation => _onAttackEventFromAnimation;

    public Observable<Unit> OnDeathEvent => _onDeathEvent;

    public StateAnimator? Animator => Get<StateAnimator>();

    public void Construct(SignalBus signalBus, PoolController poolController)
    {
        _signalBus = signalBus;
        _poolController = poolController;
    }

    public void SetCharacterView(CharacterView characterView) => _characterView = characterView;

    public float GetAnimationDurationByContainsValue(string name) =>
        name.Length > 0 ? Animator?.GetAnimationDuration(name) ?? 0 : 0;

    /// <summary>Speeds up the attack animation if it takes longer than the time between two attacks.</summary>
    /// <param name="attackSpeed">Seconds between two attacks.</param>
    public void RecalculateAttackTime(float attackSpeed, string clipName)
    {
        if (Animator is not { } animator || !animator.HasParameter(ATTACK_SPEED_MULTIPLIER))
            return;

        var duration = GetAnimationDurationByContainsValue(clipName);
        animator.SetFloat(ATTACK_SPEED_MULTIPLIER, attackSpeed < duration ? duration / attackSpeed : 1);
    }

    public bool CheckRenderIsVisible() =>
        Loop.Module<MainCamera>().Sees(Transform.Position, ViewRadius);

    /// <summary>Called when anchors were added or removed.</summary>
    public void UpdateCacheTransformByName() => _containersTransformsByName.Clear();

    /// <summary>Returns the anchor with this name, or the helper's own transform if there is none.</summary>
    public Transform GetTransformByName(string name)
    {
        if (_containersTransformsByName.TryGetValue(name, out var cachedAnchor) && cachedAnchor.Exists())
            return cachedAnchor;

        var anchor = FindDescendant(Object, name)?.Transform ?? Transform;
        _containersTransformsByName[name] = anchor;
        return anchor;
    }

    public SceneObject? VfxCreate(AnimationVfxDto data)
    {
        var (anchor, isDetached, isAligned) = GetParams(data);
        return VfxCreate(data.VfxTemplate, anchor, isDetached, isAligned);
    }

    public SceneObject? VfxCreate(Template? template, string rootPointTransform, bool detachFromParent,
        bool alignWithParent)
    {
        var effect = VfxCreate(template, GetTransformByName(rootPointTransform), detachFromParent, alignWithParent);
        if (effect is not null && rootPointTransform == DeathAnchor)
            _onDeathEvent.OnNext(Unit.Default);
        return effect;
    }

    public SceneObject? VfxCreate(Template? template, Transform anchor, bool detachFromParent, bool alignWithParent)
    {
        if (template is null || _poolController is null)
        {
            var cause = template is null ? "data.VfxTemplate is NULL; scene object name = " : "_poolController is NULL ";
            Log.Error("AnimationHelper error " + cause + Object.Name, this);
            return null;
        }

        if (_poolController.SpawnSceneObject(template, anchor, EffectSeconds) is not { } effect)
            return null;

        if (detachFromParent)
            effect.SetParent(null, keepWorldPlace: true);
        effect.Transform.Position = anchor.Position;
        effect.Transform.Rotation = alignWithParent ? anchor.Rotation : Quaternion.Identity;
        return effect;
    }

    private ParamVfx GetParams(AnimationVfxDto data)
    {
        if (_parametersCache.TryGetValue(data.Parameters, out var cachedParameters))
            return cachedParameters;

        var parameters = ParamVfx.Parse(data.Parameters);
        _parametersCache.Add(data.Parameters, parameters);
        return parameters;
    }

    protected override void OnEnabled() => Animator?.EventReached += OnClipEvent;

    protected override void OnDisabled() => Animator?.EventReached -= OnClipEvent;

    private void OnClipEvent(ClipEvent clipEvent)
    {
        switch (clipEvent.Name)
        {
            case AttackEvent:
                _onAttackEventFromAnimation.OnNext(Unit.Default);
                break;
            case "DestroyEvent":
                Destroy();
                break;
            case OnVfxAnimation when _poolController is not null && CheckRenderIsVisible():
                VfxCreate(new AnimationVfxDto(clipEvent.Argument as Template, clipEvent.Text));
                break;
            case PlaySound when IsHeard():
                _signalBus?.Fire(new SignalPlaySoundFx(clipEvent.Argument as SoundFxData));
                break;
            case ResetSound when IsHeard():
                _signalBus?.Fire(new SignalPlaySoundFxResetSteps(clipEvent.Argument as SoundFxData));
                break;
        }
    }

    /// <summary>
    /// Whether the sounds of this model are played. Of all units, only the hero makes sounds, since there can be dozens.
    /// </summary>
    private bool IsHeard() => _characterView is null or { IsMainPlayer: true };

    /// <summary>Finds an active object by its name. Inactive objects and their children are skipped.</summary>
    private static SceneObject? FindDescendant(SceneObject parent, string name)
    {
        foreach (var child in parent.Children)
        {
            if (!child.Active)
                continue;

            var match = child.Name == name ? child : FindDescendant(child, name);
            if (match is not null)
                return match;
        }

        return null;
    }
}
