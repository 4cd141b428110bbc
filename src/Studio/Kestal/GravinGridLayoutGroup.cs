namespace Kestal;

/// <summary>A grid in which a shorter last line is aligned separately.</summary>
public class GravinGridLayoutGroup : GridLayout;
