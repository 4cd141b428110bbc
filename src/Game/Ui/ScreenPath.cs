namespace Game.Ui;

/// <summary>Asset paths of screens. The template of a screen has the name of its view class.</summary>
public static class ScreenPath
{
    public static string Of<TView>() => "Screens/" + typeof(TView).Name;
}
