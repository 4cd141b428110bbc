namespace Zindle.Animator;

/// <summary>Keys of clips and events are compared by this number, which is the same in every run.</summary>
public static class NameHash
{
    public static int Of(string name)
    {
        var hash = 2166136261u;
        foreach (var letter in name)
            hash = (hash ^ letter) * 16777619u;
        return (int)hash;
    }
}
