namespace Zindle.Animator;

/// <summary>Hashes the keys of clips and events. The result is the same in every run.</summary>
public static class NameHash
{
    public static int Of(string name)
    {
        var hash = 2166136261u;
        foreach (var character in name)
            hash = (hash ^ character) * 16777619u;
        return (int)hash;
    }
}
