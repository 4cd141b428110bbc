namespace Game.Ui;

/// <summary>What a screen looks like is a template among the assets, named like its view.</summary>
public static class ScreenPath
{
    public static string Of<TView>() => "Screens/" + typeof(TView).Name;
}
