using System.Globalization;
using Content;
using Game.Battle;
using Game.Goods;
using Game.Tables;
using Game.Ui;
using Game.UiViews;
using Support;

namespace Showcase.Screens;

/// <summary>The screens and the content of the game, for exhibits that fill them.</summary>
internal static class Samples
{
    public static GameData GameData => Assets.Get<GameData>(GameData.AssetPath);

    public static IslandsData Islands => GameData.GetDataBase<IslandsData>()!;

    private static Assets Assets
    {
        get
        {
            var assets = GameLoop.Current.Module<Assets>();
            if (assets.Find<GameData>(Game.Tables.GameData.AssetPath) is null)
                GameContent.AddTo(assets);
            return assets;
        }
    }

    /// <summary>A screen as the game builds it.</summary>
    public static T View<T>() where T : UiView => Template<T>().Build();

    /// <summary>What a player might own who looks at the screen.</summary>
    public static void FillPurse(UiCurrenciesShowView purse)
    {
        var services = new Container(GameLoop.Current.Stage.Active);
        services.Bind(StandIn.For<ICurrencyController>((nameof(ICurrencyController.CurrencyData), GameData.CurrencyData),
            (nameof(ICurrencyController.GetAmount), static (string id) => id switch
            {
                GameData.REGULAR_COINS => 12_300L,
                "Gem" => 85,
                _ => 8,
            })));
        services.Inject(purse);
    }

    public static string Text(string key) =>
        Assets.Get<IReadOnlyDictionary<string, string>>($"Languages/{ExhibitCatalog.Language}")[key];

    public static string Text(string key, params object[] arguments) =>
        string.Format(CultureInfo.InvariantCulture, Text(key), arguments);

    public static Template<T> Template<T>() where T : UiView =>
        Assets.Get<Template<T>>(ScreenPath.Of<T>());
}
