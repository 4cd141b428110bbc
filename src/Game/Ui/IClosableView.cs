namespace Game.Ui;

/// <summary>A window with a button that closes it.</summary>
public interface IClosableView
{
    Button CloseBtn { get; }
}

/// <summary>A window that is closed by a click outside.</summary>
public interface IClosableBackgroundView
{
    Button CloseBackgroundBtn { get; }
}
