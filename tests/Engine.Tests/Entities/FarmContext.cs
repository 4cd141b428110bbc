/*
 * Provides a small world of animals for the entity tests. Component indices, names and types are
 * tied together by position, and Animal wraps them in properties and methods. Changes of name and
 * weight fill a component first and then hand it to ReplaceComponent.
 */
namespace Engine.Tests.Entities;

/// <summary>A minimal context with three components.</summary>
public sealed class FarmContext() : Context<Animal>(Description, static id => new Animal(id))
{
    /// <summary>
    /// The indices are positions in Names and in the types of Description, so all three must be
    /// changed together.
    /// </summary>
    public const int Name = 0;
    public const int Weight = 1;
    public const int Asleep = 2;

    private static readonly string[] Names = ["Name", "Weight", "Asleep"];

    /// <summary>
    /// Must stay below Names, since static fields are initialized in the order of the text and
    /// Names would still be null.
    /// </summary>
    private static readonly ContextInfo Description =
        new("Farm", Names, [typeof(NameComponent), typeof(WeightComponent), typeof(AsleepComponent)]);

    public static Matcher<Animal> Has(int index) => Matcher<Animal>.Of(index, Names);

    public Animal Add(string name, float? weight = null)
    {
        var animal = CreateEntity();
        animal.Rename(name);
        // Null leaves the component out, while a weight of 0 adds one.
        if (weight is { } value)
            animal.Weigh(value);
        return animal;
    }
}

public sealed class Animal(EntityId id) : Entity<Animal>(id)
{
    /// <summary>
    /// Holds no data, so all animals can share it.
    /// </summary>
    private static readonly AsleepComponent Sleep = new();

    public string Name => ((NameComponent)GetComponent(FarmContext.Name)).Value;

    public bool IsAsleep
    {
        get => HasComponent(FarmContext.Asleep);
        set => SetFlag(FarmContext.Asleep, value, Sleep);
    }

    public void Rename(string name)
    {
        var component = CreateComponent<NameComponent>(FarmContext.Name);
        // The component may have been used before, so its value is set before handlers and indices
        // get to see it.
        component.Value = name;
        ReplaceComponent(FarmContext.Name, component);
    }

    public WeightComponent Weigh(float weight)
    {
        var component = CreateComponent<WeightComponent>(FarmContext.Weight);
        component.Value = weight;
        ReplaceComponent(FarmContext.Weight, component);
        return component;
    }

    /// <summary>
    /// Copies the value into a component of this animal's own, so that the two don't share one that
    /// can change. Null and other types are ignored.
    /// </summary>
    public override void CopyComponentTo(IComponent? component)
    {
        if (component is NameComponent name)
            Rename(name.Value);
        else if (component is WeightComponent weight)
            Weigh(weight.Value);
        else if (component is AsleepComponent)
            IsAsleep = true;
    }
}

public sealed class NameComponent : IComponent
{
    public string Value = "";
}

public sealed class WeightComponent : IComponent, IDisposable
{
    public float Value;

    /// <summary>
    /// Not reset when the component is used again, so it counts over its whole life.
    /// </summary>
    public int Disposals { get; private set; }

    public void Dispose() => Disposals++;
}

public sealed class AsleepComponent : IComponent;
