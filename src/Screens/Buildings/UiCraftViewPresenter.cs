/*
 * Drives the recipe window of one kitchen, which Open stores in _kitchen for the later steps.
 * CreateItems rebuilds the rows, and UpdateItems then sets the state of each row from the recipes
 * service and the player's currencies. While a recipe is being prepared, its row is kept in
 * _timerItem, and UpdateTimer refreshes only that row until the time is up and a full update shows
 * the claim button. The row buttons start, speed up or claim a recipe. Handlers that are needed
 * only while the window is open are held in _subscriptions, which both Open and Close clear.
 */
using Game.App;
using Game.Buildings;
using Game.Goods;
using Game.Online;
using Game.Ui;
using Game.Workshops;
using R3;

namespace Game.UiViews;

/// <inheritdoc cref="IUiCraftViewPresenter"/>
public sealed class UiCraftViewPresenter(
    ISceneController sceneController,
    IRecipesService recipesService,
    Crafting crafting,
    ICurrencyController currencyController,
    IUiTimerSpeedUpPopupViewPresenter speedUpPopup,
    UiFxViewPresenter fx,
    SourceVisits sourceVisits) : UiWindowPresenter<UiCraftView>, IUiCraftViewPresenter
{
    /// <summary>Seconds until the recipe starts, so that the button can play its animation.</summary>
    private const double StartDelay = 0.1;

    private readonly Subject<string> _onStartCraft = new();
    private readonly CompositeDisposable _subscriptions = [];
    private GameEntity _kitchen = null!;
    /// <summary>
    /// Row whose countdown is still running. It is null if nothing is being prepared and also once
    /// the dish is done.
    /// </summary>
    private ItemCraft? _timerItem;

    /// <summary>
    /// Sends the recipe id after the purchase has succeeded, not at the click.
    /// </summary>
    public Observable<string> OnStartCraft => _onStartCraft;

    private IReadOnlyList<ItemCraft> Items => _view.CollectionItemCraft.GetItems();

    public override void Initialize()
    {
        base.Initialize();
        if (sceneController.IsTravelLevel)
            return;

        On(_view.ButtonClose, Close);
        On(_view.ButtonCloseBack, Close);
    }

    public void Open(GameEntity entity)
    {
        _kitchen = entity;
        var building = entity.Building;
        _view.TextCaptionBuilding.Value = building.GetCaptionLocalize();
        _view.IconBuilding.Picture = building.BuildingData.Icon;
        ShowWithAnimation();
        // If the window is opened again without being closed, the handlers of the previous opening
        // would otherwise run beside the new ones.
        _subscriptions.Clear();
        // On failure, CreateItems has already closed the window, so subscribing afterwards would
        // leave handlers running behind it.
        if (!CreateItems())
            return;

        currencyController.OnCurrencyChange.Subscribe(_ => UpdateItems()).AddTo(_subscriptions);

        // A building that is finished while the window is open can bring another recipe.
        _signalBus.Subscribe<SignalBuildingLevelUp>(() => CreateItems()).AddTo(_subscriptions);
        Every(1, UpdateTimer).AddTo(_subscriptions);
    }

    private void Close()
    {
        _subscriptions.Clear();
        _timerItem = null;
        HideWithAnimation();
    }

    /// <summary>Lists the recipes, starting with the one that is being prepared. Duplicates are skipped.</summary>
    /// <returns>False if the kitchen has no recipes. The window is then closed.</returns>
    private bool CreateItems()
    {
        _view.CollectionItemCraft.Clear();
        // The rows have just been removed, so the timer must not hold on to one of them.
        // UpdateItems sets it again if a recipe is still running.
        _timerItem = null;
        if (!recipesService.HasRecipeData(_kitchen, out var offeredRecipes))
        {
            Log.Error("Open error not found recipeData for " + _kitchen.Building.BuildingData.Id);
            Close();
            return false;
        }

        // The running recipe skips the check of CanGetIngredients, so that it keeps its row, and
        // can be claimed, even if an ingredient has become unobtainable.
        var runningId = recipesService.GetActiveCraft(_kitchen)?.RecipeId;
        if (runningId is not null && recipesService.GetRecipeBuildingRecipeDataById(_kitchen, runningId) is { } runningRecipe)
            CreateItem(runningRecipe);

        foreach (var recipe in offeredRecipes.Distinct())
        {
            // The running recipe already has its row. If A is running and the entries A, B and B
            // are offered, Distinct leaves A and B, and this check drops A, so the rows are A, B.
            if (recipe.RecipeBld != runningId && CanGetIngredients(recipe))
                CreateItem(recipe);
        }

        UpdateItems();
        return true;
    }

    /// <summary>Whether the player can still receive all ingredients.</summary>
    private bool CanGetIngredients(RecipeBuildingRecipeData recipe) =>
        recipesService.GetRecipeResourceDataById(recipe.RecipeBld) is { } resources
        && !resources.InResources.Exists(ingredient => currencyController.IsUnused(ingredient.Id));

    private void CreateItem(RecipeBuildingRecipeData recipe)
    {
        // Adds no row for a recipe without resource data or product. UpdateItems relies on this
        // when it reads the resource data of a row without a null check.
        if (recipesService.GetRecipeResourceDataById(recipe.RecipeBld) is not { OutResources: { } product } resources)
            return;

        var item = _view.CollectionItemCraft.AddItem();
        item.Entity = _kitchen;
        item.RecipeId = recipe.RecipeBld;
        item.UiCurrencyResourceOut.Set(product.Currency, product.Amount);
        item.CollectionCurrencyView.Clear();
        foreach (var ingredient in resources.InResources)
        {
            var ingredientView = item.CollectionCurrencyView.AddItem();
            ingredientView.SetCurrencyAmount(ingredient);
            ingredientView.TextMaximum!.Value = ingredient.Amount.ToFormatNumber();
            ingredientView.Button?.Clicked.Subscribe(_ => sourceVisits.Show(ingredient)).EndWith(ingredientView.Object);
        }

        item.ButtonCraft.Clicked.Subscribe(_ => StartCraftAfterDelay(item)).EndWith(item.Object);
        item.ButtonClaim.Clicked.Subscribe(_ => Claim(item)).EndWith(item.Object);
        item.UiTimerSpeedUp.ButtonSpeedup.Clicked.Subscribe(_ => SpeedUp(item)).EndWith(item.Object);
    }

    private void UpdateItems()
    {
        var runningId = recipesService.GetActiveCraft(_kitchen)?.RecipeId;
        foreach (var item in Items)
        {
            // The ingredients of the running recipe were already paid for, so none can be missing.
            var isPaid = runningId == item.RecipeId;
            ShowOwnedIngredients(item, isPaid);
            item.ButtonCraft.Interactable = HasResourcesForStartCraft(item, isPaid);
            // Must be set before UpdateItemState, which reads it to decide whether the start
            // button is shown.
            item.ButtonLocked.Active = runningId is not null && runningId != item.RecipeId;
            UpdateItemState(item);

            // UpdateItemState has just decided this. Rows that can't be started pass an empty list
            // below, so no ingredient is reported as missing for them.
            var canStart = item.ButtonCraft.Object.Active;
            item.ButtonUpgradeOverlay.Active = canStart;
            sourceVisits.Offer(item.ButtonMissing,
                canStart ? recipesService.GetRecipeResourceDataById(item.RecipeId)!.InResources : []);
        }
    }

    private void ShowOwnedIngredients(ItemCraft item, bool isPaid)
    {
        foreach (var ingredientView in item.CollectionCurrencyView.GetItems())
        {
            var ownedAmount = GetOwnedAmount(ingredientView, isPaid);
            var isEnough = ownedAmount >= ingredientView.Wallet.Amount;
            ingredientView.TextAmount.Value = ownedAmount.ToFormatNumber();
            ingredientView.TextAmount.Color = isEnough ? _view.ColorEnough : _view.ColorNotEnough;
        }
    }

    /// <summary>
    /// A recipe without ingredients counts as affordable, because All is true for an empty list.
    /// </summary>
    private bool HasResourcesForStartCraft(ItemCraft item, bool isPaid) => item.CollectionCurrencyView.GetItems()
        .All(ingredientView => GetOwnedAmount(ingredientView, isPaid) >= ingredientView.Wallet.Amount);

    /// <summary>
    /// For a paid recipe, the price itself counts as owned. If a recipe costs 5 and the player has
    /// 2 left after paying, its row shows 5 in the colour for enough, while another recipe that
    /// costs 5 of the same currency shows 2 in the other colour.
    /// </summary>
    private long GetOwnedAmount(UiCurrencyView ingredientView, bool isPaid) =>
        isPaid ? ingredientView.Wallet.Amount : currencyController.GetAmount(ingredientView.CurrencyId);

    /// <summary>
    /// Chooses one of the states of a row. With 12 of 60 seconds left it shows the countdown, with
    /// 0 left the claim button, and without an active timer the start button, unless another recipe
    /// locks it.
    /// </summary>
    private void UpdateItemState(ItemCraft item)
    {
        var isRunning = recipesService.HasActiveTimer(_kitchen, item.RecipeId, out var secondsLeft, out var totalSeconds, out _);
        var isDone = isRunning && secondsLeft <= 0;

        // Only one recipe can be prepared at a time.
        item.ButtonCraft.Object.Active = !isRunning && !item.ButtonLocked.Active;
        item.RootInputDone.Active = isDone;
        item.ButtonClaim.Object.Active = isDone;
        item.RootStateDone.Active = isDone;
        item.UiTimerSpeedUp.Object.Active = isRunning && !isDone;
        if (!isRunning || isDone)
            return;

        // Remembered so that UpdateTimer can refresh this row alone.
        _timerItem = item;
        item.UiTimerSpeedUp.UpdateTimer(secondsLeft, totalSeconds);
    }

    private void UpdateTimer()
    {
        if (_timerItem is not { } item)
            return;

        var isRunning = recipesService.HasActiveTimer(_kitchen, item.RecipeId, out var secondsLeft, out var totalSeconds, out _);
        if (isRunning && secondsLeft > 0)
        {
            item.UiTimerSpeedUp.UpdateTimer(secondsLeft, totalSeconds);
            return;
        }

        // Cleared before the update and not after it, because UpdateItems may store a row here
        // again.
        _timerItem = null;
        UpdateItems();
    }

    private void StartCraftAfterDelay(ItemCraft item)
    {
        _view.Loop.Timers.AfterUnscaled(StartDelay, () => StartCraft(item)).EndWith(item);
    }

    private void StartCraft(ItemCraft item)
    {
        // The purchase is decided here and not at the click, since the amounts can change during
        // the delay. If it fails, nothing is announced and no receipt is shown.
        if (!crafting.Buy(_kitchen, item.RecipeId))
            return;

        _onStartCraft.OnNext(item.RecipeId);
        item.ButtonCraft.ShowReceipt();
    }

    private void Claim(ItemCraft item)
    {
        // Ignores a second click.
        if (crafting.Claim(_kitchen) is not { } product)
            return;

        // Starts at the dish and not at the buttons, where the animation would hide the other recipes.
        fx.Fly(product, item.UiCurrencyResourceOut.Icon.Rect);
        // Has to follow the animation call, which still needs the icon of this row, because
        // CreateItems clears the list.
        CreateItems();

        // Another button is now under the pointer, and the second click of a double click would start the next dish.
        _view.Loop.Module<Canvases>().ClickDelays.LockPayButtons();
    }

    private void SpeedUp(ItemCraft item)
    {
        speedUpPopup.Open(item.RecipeId, AdPlacement.AdRewardedTimeSkipRecipes, skipTime =>
        {
            speedUpPopup.Close();
            // The full update after this shows the claim button at once if the skipped time covers
            // the rest, without waiting for the next timer tick.
            recipesService.SpeedUp(_kitchen, skipTime);
            UpdateItems();
        });
        if (recipesService.HasActiveTimer(_kitchen, item.RecipeId, out _, out var totalSeconds, out var endTime))
            speedUpPopup.StartTimer(endTime, totalSeconds);
    }
}
