namespace Game.Ui;

/// <summary>A bar or ring that fills.</summary>
public interface IProgressView
{
    bool IsVisible { get; set; }

    /// <summary>From 0 to 1.</summary>
    float Progress { get; set; }
}
