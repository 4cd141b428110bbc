namespace Kestal;

/// <summary>A grid whose last, shorter line is aligned by itself.</summary>
public class GravinGridLayoutGroup : GridLayout;
