/// <summary>A group of systems that belong together.</summary>
public class Feature(string name = "") : SystemGroup
{
    public override string ToString() => name;
}
