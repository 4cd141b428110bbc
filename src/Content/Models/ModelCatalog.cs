/*
 * Walks the types of this assembly by reflection and yields their meshes lazily, so a property's
 * getter runs only when the enumeration reaches it.
 */
using System.Reflection;

namespace Content.Models;

/// <summary>Finds all models of this folder, for tests and the showcase.</summary>
public static class ModelCatalog
{
    /// <summary>Returns each model with the name of the class that defines it.</summary>
    public static IEnumerable<(string Group, Mesh Mesh)> All()
    {
        // Ordinal order keeps the sequence of types independent of the culture.
        foreach (var type in typeof(ModelCatalog).Assembly.GetTypes()
            .OrderBy(type => type.Name, StringComparer.Ordinal))
        {
            // The match is exact, so types in nested namespaces such as Content.Models.Landmarks
            // are skipped.
            if (type.Namespace != typeof(ModelCatalog).Namespace)
                continue;

            foreach (var member in type.GetMembers(BindingFlags.Static | BindingFlags.Public | BindingFlags.DeclaredOnly))
            {
                // Meshes count only as properties and staged models only as fields; anything else
                // becomes null and passes both checks below without a result.
                var value = member switch
                {
                    PropertyInfo property when property.PropertyType == typeof(Mesh) => property.GetValue(null),
                    FieldInfo field when field.FieldType == typeof(StagedModel) => field.GetValue(null),
                    _ => null,
                };
                if (value is Mesh mesh)
                    yield return (type.Name, mesh);
                if (value is not StagedModel staged)
                    continue;

                // Last is included.
                for (var step = staged.First; step <= staged.Last; step++)
                    yield return (type.Name, staged[step]);
            }
        }
    }
}
