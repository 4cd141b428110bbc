/*
 * Maps attribute types to component indexes and classes, and uses this map to create, change and
 * read attribute components without naming their classes. The map is built once, by reflection,
 * from the attribute that marks the component classes. A change writes to the existing component
 * and then hands it to ReplaceComponent, since writing to the fields alone would notify nobody. An
 * entity needs the component, for example through Add, before the other methods can work on it.
 */
using System.Reflection;

namespace Game.Buffs;

/// <param name="Index">The component's index in the Attribute context.</param>
public sealed record AttributeInfo(int Index, Type Type);

/// <summary>Changes attributes by their type. Every change replaces the component, so that reactive systems notice it.</summary>
public static class AttributeComponentExtensions
{
    /// <summary>Indexed by <see cref="EAttributeType"/>. The entry of <see cref="EAttributeType.None"/> is null.</summary>
    public static readonly AttributeInfo?[] AttributeInfos = FindInfos();

    public static void Add(this AttributeEntity entity, EAttributeType type, float baseValue)
    {
        var info = InfoOf(type);
        var component = (AAttributeComponent)entity.CreateComponent(info.Index, info.Type);
        component.Base = baseValue;
        component.Add = 0;
        component.Mul = 1;
        entity.AddComponent(info.Index, component);
    }

    public static void SetBase(this AttributeEntity entity, EAttributeType type, float value)
    {
        Get(entity, type).Base = value;
        NotifyChange(entity, type);
    }

    public static void IncAdd(this AttributeEntity entity, EAttributeType type, float value)
    {
        Get(entity, type).Add += value;
        NotifyChange(entity, type);
    }

    public static void SubAdd(this AttributeEntity entity, EAttributeType type, float value) =>
        entity.IncAdd(type, -value);

    /// <summary>
    /// Bonuses are summed, not compounded: Mul starts at 1, so two calls with 0.2 give 1.4 and not
    /// 1.44. SubMul with the same value takes one of them back.
    /// </summary>
    public static void IncMul(this AttributeEntity entity, EAttributeType type, float value)
    {
        Get(entity, type).Mul += value;
        NotifyChange(entity, type);
    }

    public static void SubMul(this AttributeEntity entity, EAttributeType type, float value) =>
        entity.IncMul(type, -value);

    public static float GetFinal(this AttributeEntity entity, EAttributeType type) => Get(entity, type).Final;

    private static AttributeInfo InfoOf(EAttributeType type) =>
        AttributeInfos[(int)type]
        ?? throw new ArgumentOutOfRangeException(nameof(type), type, "There is no such attribute");

    private static AAttributeComponent Get(AttributeEntity entity, EAttributeType type) =>
        (AAttributeComponent)entity.GetComponent(InfoOf(type).Index);

    private static void NotifyChange(AttributeEntity entity, EAttributeType type) =>
        entity.ReplaceComponent(InfoOf(type).Index, Get(entity, type));

    private static AttributeInfo?[] FindInfos()
    {
        // The length is the number of enum values, so these have to run from 0 without gaps: five
        // values allow the indexes 0 to 4. If two components name the same type, the later one
        // wins.
        var infos = new AttributeInfo?[Enum.GetValues<EAttributeType>().Length];
        foreach (var (index, type) in AttributeComponentsLookup.ComponentTypes.Index())
        {
            if (type.GetCustomAttribute<AttributeTypeAttribute>() is { } kind)
                infos[(int)kind.Value] = new AttributeInfo(index, type);
        }

        return infos;
    }
}
