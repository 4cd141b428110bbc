/*
 * Sets one named parameter on each state animator that the base class finds, when the event's time
 * is reached. ParameterType chooses the setter and which of the value properties is read; the
 * others have no effect.
 */
namespace Zindle.Animator.Nodes;

public enum EParameterType : byte
{
    Trigger,
    Bool,
    Float,
    Int,
}

/// <summary>Sets a parameter of state animators.</summary>
public sealed class AnimatorEvent : AComponentsExecuteEventNode<StateAnimator>
{
    /// <summary>
    /// Trigger if it is not set, as that is the enum's zero value.
    /// </summary>
    public EParameterType ParameterType { get; init; }

    public string Name { get; init; } = "";

    public bool BoolValue { get; init; }

    public float FloatValue { get; init; }

    public int IntValue { get; init; }

    protected override void OnEvent(Transform root, StateAnimator component)
    {
        switch (ParameterType)
        {
            case EParameterType.Trigger:
                // A trigger needs only its name, so no value property is read.
                component.SetTrigger(Name);
                break;
            case EParameterType.Bool:
                component.SetBool(Name, BoolValue);
                break;
            case EParameterType.Float:
                component.SetFloat(Name, FloatValue);
                break;
            case EParameterType.Int:
                component.SetFloat(Name, IntValue);
                break;
        }
    }
}
