/*
 * Compares the classes and init-only options that content can author with what the IL of the
 * game's assemblies constructs and calls, and reports differences from Unused.txt in both
 * directions. Check gets the names from FindUnused, which first has FindUsed scan the IL and then
 * walks from the authored classes to the types of their options. GetCalls decodes the method
 * bodies for that scan. The two halves meet in GetKey: a module and a metadata token identify a
 * type or a method, whichever generic instance it is seen through. Nothing is executed, so a call
 * counts even if its branch is never taken.
 */
using System.Buffers.Binary;
using System.Reflection;
using System.Reflection.Emit;
using System.Runtime.CompilerServices;
using Game.Balancing;
using Game.Tables;
using Game.UiViews;
using Zindle.Animator;
using Zindle.Animator.Nodes;

namespace Content.Tests.Rules;

/// <summary>
/// Unused.txt lists everything that content could use but doesn't: classes that the game never creates, and options that it
/// never sets. The code behind them never runs. The list may only get shorter: its entries are put to use or deleted.
/// </summary>
public sealed class Unused : ContentRule
{
    /// <summary>
    /// DeclaredOnly makes an inherited option appear once, under the base class that declares it.
    /// </summary>
    private const BindingFlags Own = BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.Instance
                                     | BindingFlags.Static | BindingFlags.DeclaredOnly;

    /// <summary>
    /// Two-byte opcodes have negative keys, because their value starts with 0xFE: ceq is FE 01,
    /// which is -511 as a short.
    /// </summary>
    private static readonly Dictionary<short, OpCode> Codes = typeof(OpCodes).GetFields()
        .Select(static field => (OpCode)field.GetValue(null)!).ToDictionary(static code => code.Value);

    /// <summary>Base types of the classes that content creates and sets options of.</summary>
    private static readonly Type[] Authored =
        [typeof(SceneComponent), typeof(Definition), typeof(GraphTask), typeof(Node), typeof(ZindleAnimationClip)];

    /// <summary>One type from each assembly that has such classes.</summary>
    private static readonly Type[] Owners = [typeof(Node), typeof(Definition), typeof(UiMissionsView)];

    public override void Check(GameData gameData, KnownNames names, TableErrors errors)
    {
        // The array keeps the walk from running again for the second comparison.
        var found = FindUnused().ToArray();
        var listed = File.ReadAllLines(GetListPath());
        foreach (var name in found.Except(listed).Order(StringComparer.Ordinal))
            errors.Add("Unused.txt", 0, "", $"the game never uses {name}: use it or remove it");
        foreach (var name in listed.Except(found))
            errors.Add("Unused.txt", 0, "", $"{name} is used now, or doesn't exist any more: remove this line");
    }

    private static IEnumerable<string> FindUnused()
    {
        // Holds the types that are still to be visited; the walk removes them one by one.
        var types = Owners.SelectMany(static owner => owner.Assembly.GetTypes()).ToHashSet();
        var used = FindUsed([typeof(SceneComponent).Assembly, typeof(GameContent).Assembly,
            .. Owners.Select(static owner => owner.Assembly)]);

        // The type of an option may have options of its own.
        var pending = new Stack<Type>(types.Where(static type => Authored.Any(type.IsAssignableTo)));
        while (pending.TryPop(out var type))
        {
            // Arrays and generic types are opened before the check below, which drops them if they
            // come from another assembly. A List<Node[]> leads to Node[], and that to Node.
            foreach (var part in type.HasElementType ? [type.GetElementType()!] : type.GetGenericArguments())
                pending.Push(part);
            // Remove does two jobs: it fails for types outside the owners' assemblies and for
            // types already visited, so options that refer to each other can't keep the walk
            // going.
            if (!types.Remove(type.IsGenericType ? type.GetGenericTypeDefinition() : type)
                || !type.IsClass || type.IsAssignableTo(typeof(DataContainerBase)))
            {
                continue;
            }

            var name = type.IsNested ? $"{type.DeclaringType!.Name}.{type.Name}" : type.Name;
            if (!used.Contains(GetKey(type)))
            {
                // An abstract class is missing from the used ones if no subclass is created. The
                // subclasses are reported instead, and the options of a class that is never
                // created aren't listed separately.
                if (!type.IsAbstract)
                    yield return name;
                continue;
            }

            foreach (var option in GetOptions(type))
            {
                pending.Push(option.PropertyType);
                if (!used.Contains(GetKey(option.SetMethod!)))
                    yield return $"{name}.{option.Name}";
            }
        }
    }

    /// <summary>Parameters are left out: without a value they are read from the blackboard.</summary>
    private static IEnumerable<PropertyInfo> GetOptions(Type type) => type.GetProperties(Own).Where(option =>
        option.SetMethod is { } set
        && set.ReturnParameter.GetRequiredCustomModifiers().Contains(typeof(IsExternalInit))
        && option.PropertyType.Name != typeof(Parameter<>).Name
        && !type.GetConstructors(Own).SelectMany(static constructor => constructor.GetParameters())
            .Any(parameter => parameter.Name == option.Name));

    /// <summary>Returns everything that the code of the game calls or creates.</summary>
    private static HashSet<(Module Module, int Token)> FindUsed(IEnumerable<Assembly> assemblies)
    {
        // Types and methods can share one set, because the top byte of a metadata token names its
        // table.
        var used = new HashSet<(Module, int)>();
        foreach (var assembly in assemblies)
        {
            // Tokens only have a meaning within their module, so each assembly starts anew. The
            // opcode is part of the key because a constructor can also be reached by a plain call
            // from a subclass, which must not hide a later newobj.
            var seen = new HashSet<(OpCode, int)>();
            foreach (var method in assembly.GetTypes().SelectMany(static type =>
                         type.GetMethods(Own).Concat<MethodBase>(type.GetConstructors(Own))))
            {
                foreach (var (code, token) in GetCalls(method).Where(seen.Add))
                {
                    // A token in generic code may mention type parameters, and can only be
                    // resolved with the arguments of the type and the method around it.
                    var called = method.Module.ResolveMethod(token, method.DeclaringType!.GetGenericArguments(),
                        method.IsGenericMethod ? method.GetGenericArguments() : null)!;
                    used.Add(GetKey(called));
                    if (code != OpCodes.Newobj)
                        continue;

                    // Creating an object also puts its base classes to use, so that their options
                    // are examined.
                    for (var type = called.DeclaringType; type is not null; type = type.BaseType)
                        used.Add(GetKey(type));
                }
            }
        }

        return used;
    }

    /// <summary>
    /// Instructions have no separators: a single wrong operand size would turn the rest of the body
    /// into nonsense. Methods without a body, such as abstract ones, yield nothing.
    /// </summary>
    private static IEnumerable<(OpCode Code, int Token)> GetCalls(MethodBase method)
    {
        var body = method.GetMethodBody()?.GetILAsByteArray() ?? [];
        for (var at = 0; at < body.Length;)
        {
            var code = Codes[body[at] == 0xFE ? (short)(0xFE00 | body[at + 1]) : body[at]];
            at += code.Size;
            // This operand type also covers ldftn, so a method that is only turned into a delegate
            // counts as used.
            if (code.OperandType == OperandType.InlineMethod)
                yield return (code, BinaryPrimitives.ReadInt32LittleEndian(body.AsSpan(at)));
            // A switch stores its number of targets and then four bytes for each: three targets
            // take 16 bytes. The default covers tokens, long branches, and 32-bit numbers.
            at += code.OperandType switch
            {
                OperandType.InlineNone => 0,
                OperandType.ShortInlineBrTarget or OperandType.ShortInlineI or OperandType.ShortInlineVar => 1,
                OperandType.InlineVar => 2,
                OperandType.InlineI8 or OperandType.InlineR => 8,
                OperandType.InlineSwitch => 4 + 4 * BinaryPrimitives.ReadInt32LittleEndian(body.AsSpan(at)),
                _ => 4,
            };
        }
    }

    private static (Module, int) GetKey(MemberInfo member) => (member.Module, member.MetadataToken);

    /// <summary>
    /// The compiler fills in the path of this source file, so the list is read from beside it.
    /// Callers must leave the argument out.
    /// </summary>
    private static string GetListPath([CallerFilePath] string here = "") => Path.ChangeExtension(here, ".txt");
}
