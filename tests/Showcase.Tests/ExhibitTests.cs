/*
 * Tests the exhibits of the catalog in game loops that run in virtual time, from a fixed date so
 * that results don't depend on the day. Play runs the steps of one exhibit and collects log
 * warnings and cut texts, while the other tests open exhibits directly and examine the stage. One
 * test compares the catalog with the presenters found by reflection. Each test case has its own
 * loop, but the catalog's language and the log event are static and shared.
 */
using Engine.Desktop.Ui;
using Engine.Ui.Texts;
using Game.Ui;
using Game.UiViews;
using Game.World;
using Showcase.Screens;

namespace Showcase.Tests;

/// <summary>
/// Opens every exhibit without a window and runs its steps. There must be no warnings in the log and no clipped texts.
/// </summary>
public sealed class ExhibitTests
{
    /// <summary>
    /// Read from the catalog, so a new exhibit is tested without a change here. Names must be
    /// unique, because Play looks them up with Single.
    /// </summary>
    public static TheoryData<string> Names => [.. ExhibitCatalog.All().Select(exhibit => exhibit.Name)];

    public static TheoryData<string> Screens =>
        [.. ExhibitCatalog.All().Where(exhibit => exhibit.Group == "Screens").Select(exhibit => exhibit.Name)];

    [Theory]
    [MemberData(nameof(Names))]
    public void Exhibit_runs_without_warnings_or_clipped_texts(string name) => Play(name, "English");

    [Theory]
    [MemberData(nameof(Screens))]
    public void German_texts_fit_too(string name) => Play(name, "German");

    /// <summary>
    /// Checks both directions: what Tab reaches must be clickable, and what is clickable in the
    /// window must be reached.
    /// </summary>
    [Theory]
    [MemberData(nameof(Screens))]
    public void Tab_selects_whatever_can_be_clicked_and_nothing_else(string name)
    {
        using var loop = new GameLoop(new DateTime(2030, 6, 1, 12, 0, 0, DateTimeKind.Utc));
        var player = new ScriptedInput();
        loop.Module<InputDevices>().Source = player;
        ExhibitCatalog.Get(name).Open(loop.Stage);
        loop.RunVirtual(2);
        var focus = loop.Module<FocusNavigator>();
        Assert.True(focus.HasWindow || loop.Stage.Find<HidesUiBehind>() is null, "Arrow keys still move the hero");

        var selected = new HashSet<Selectable>();
        // Ends when nothing has the focus or a control comes up again: for A, B, C, A the second
        // Add of A returns false, and the set holds all three.
        do
        {
            player.Tap(Key.Tab);

            // If the control is in a list, that scrolls to it.
            loop.RunVirtual(0.3);
            Assert.True(focus.Focused is null || CanClick(focus.Focused), "The selected control is covered");
        }
        while (focus.Focused is { } control && selected.Add(control));

        // If there is a focus scope, only the controls in it are expected, otherwise those of the
        // whole stage.
        var window = loop.Stage.Find<FocusScope>();
        var controls = window?.Object.GetAllInChildren<Selectable>() ?? loop.Stage.FindAll<Selectable>();
        Assert.Empty(controls.Where(ShouldBeSelectable).Except(selected));

        bool ShouldBeSelectable(Selectable control)
        {
            // A control at least as wide as the screen is taken for a background, which Tab
            // needn't reach.
            var isBackground = control.Rect.WorldBounds.Width >= loop.Module<Screen>().Size.X;
            return control is not (ScrollBar or Slider { Handle: null })
                && !isBackground
                && control.Object.GetInParents<Canvas>() is { IsInWorld: false }
                && CanClick(control);
        }

        bool CanClick(Selectable control)
        {
            if (!control.IsUsable)
                return false;

            // Looks up what lies on top at the control's position. A control nested in this one
            // may be in front, but any other means that this one is covered.
            var front = loop.Module<Canvases>().ObjectAt(ScriptedInput.PositionOf(control))?.GetInParents<Selectable>();
            return front is not null
                && (front == control || control.Object.GetAllInChildren<Selectable>().Contains(front));
        }
    }

    [Fact]
    public void Every_screen_has_an_exhibit()
    {
        // Filled across all screens, so a view counts if any one of them creates it, even if it
        // stays inactive.
        var shown = new HashSet<Type>();
        using var loop = new GameLoop(new DateTime(2030, 6, 1, 12, 0, 0, DateTimeKind.Utc));
        foreach (var exhibit in ExhibitCatalog.All().Where(static exhibit => exhibit.Group == "Screens"))
        {
            exhibit.Open(loop.Stage);
            loop.RunVirtual(0.1);
            shown.UnionWith(loop.Stage.FindAll<UiView>(withInactive: true).Select(static view => view.GetType()));
        }

        var missing = GetViewsWithPresenter().Where(view => !shown.Contains(view)).Select(static view => view.Name).ToArray();
        Assert.True(missing.Length == 0, $"Without an exhibit: {string.Join(", ", missing)}");
    }

    [Fact]
    public void No_loading_screen_covers_an_exhibit()
    {
        using var loop = new GameLoop(new DateTime(2030, 6, 1, 12, 0, 0, DateTimeKind.Utc));

        // Both start the whole game, which removes its loading screen only when a level is ready.
        foreach (var name in (string[])[nameof(Machines.Stall), nameof(ShopWindow)])
        {
            ExhibitCatalog.Get(name).Open(loop.Stage);
            loop.RunVirtual(0.1);
            Assert.Null(loop.Stage.Find<UiLoadingView>());
        }
    }

    /// <summary>The screen is there for the game world, not for the HUD.</summary>
    [Theory]
    [InlineData(1280, 720, 0.08f)]
    [InlineData(2560, 1080, 0.08f)]
    [InlineData(800, 600, 0.1f)]
    public void The_hud_leaves_nine_tenths_of_the_screen_free(int width, int height, float maxFraction)
    {
        using var loop = OpenHud(nameof(HomeHud), width, height);

        var areas = GetHudAreas(loop);

        // Overlapping areas count twice. At 1280 by 720, a fraction of 0.08 allows 73,728 of
        // 921,600 pixels. The lower bound makes an empty HUD fail, which the check of the middle
        // would accept.
        Assert.InRange(areas.Sum(static area => area.Width * area.Height) / (width * height), 0.01f, maxFraction);

        var middle = new Rect(new Vector2(width, height) / 3, new Vector2(width, height) / 3);
        Assert.All(areas, area => Assert.True(area.Overlap(middle).IsEmpty));
    }

    [Fact]
    public void Long_messages_in_a_battle_cover_nothing_else()
    {
        using var loop = OpenHud(nameof(IslandHeading), 1024, 768);
        var view = loop.Stage.Find<UiLevelNumberView>()!;

        view.TextNotice.Value = string.Join(' ', Enumerable.Repeat("Message", 11));
        view.DefeatTimerRoot.Active = true;
        loop.RunVirtual(1);

        var message = view.DefeatTimerRoot.Get<HudArea>()!.RectOf().WorldBounds;
        // The message's own area is the one expected match. A second match would be an area that
        // the message covers.
        Assert.Single(GetHudAreas(loop), area => !area.Overlap(message).IsEmpty);
    }

    [Fact]
    public void The_map_fills_an_upright_screen()
    {
        using var loop = OpenHud(nameof(CastleMap), 1080, 1920);
        var images = loop.Stage.FindAll<Image>();

        // Both points are halfway across, one pixel inside the edges of the 1920 pixels of height,
        // where a map that is too low would leave gaps.
        AssertIsCovered(new Vector2(540, 1));
        AssertIsCovered(new Vector2(540, 1919));

        void AssertIsCovered(Vector2 point) =>
            Assert.Contains(images, image => image.RectOf().WorldBounds.Contains(point));
    }

    /// <summary>
    /// The caller must dispose the loop. Fonts and screen size are set before the exhibit opens, so
    /// it never sees another size.
    /// </summary>
    private static GameLoop OpenHud(string exhibit, int width, int height)
    {
        var loop = new GameLoop(new DateTime(2030, 6, 1, 12, 0, 0, DateTimeKind.Utc));
        loop.Module<Fonts>().Metrics = new FontLibrary();
        loop.Module<Screen>().Set(new Vector2(width, height), 1);
        ExhibitCatalog.Get(exhibit).Open(loop.Stage);
        loop.RunVirtual(1);
        return loop;
    }

    private static Rect[] GetHudAreas(GameLoop loop) =>
        [.. loop.Stage.FindAll<HudArea>().Select(static area => area.RectOf().WorldBounds)];

    /// <summary>
    /// A presenter names its view as a type argument of its direct base class. A base class that
    /// isn't generic has no arguments and adds nothing.
    /// </summary>
    private static IEnumerable<Type> GetViewsWithPresenter() =>
        from presenter in typeof(GameUiInstaller).Assembly.GetTypes()
        where !presenter.IsAbstract && presenter.IsSubclassOf(typeof(UiPresenter))
        from view in presenter.BaseType!.GetGenericArguments()
        where view.IsSubclassOf(typeof(UiView))
        select view;

    private static void Play(string name, string language)
    {
        ExhibitCatalog.Language = language;
        var exhibit = ExhibitCatalog.All().Single(candidate => candidate.Name == name);
        var problems = new List<string>();
        void Collect(LogRecord record)
        {
            if (record.Level >= LogLevel.Warning)
                problems.Add($"{record.Text}\n{record.StackTrace}");
        }

        using var loop = new GameLoop(new DateTime(2030, 6, 1, 12, 0, 0, DateTimeKind.Utc));
        loop.Module<Fonts>().Metrics = new FontLibrary();
        // The event outlives this loop, so the finally block must remove the handler, or it would
        // go on collecting during later tests.
        Log.Written += Collect;
        try
        {
            loop.Stage.Catalog.Add(name, exhibit.Build);
            loop.Stage.Load(name);
            loop.RunVirtual(exhibit.PictureAfter);
            FindCutTexts("at first");
            foreach (var step in exhibit.Steps())
            {
                step.Do();
                loop.RunVirtual(step.Seconds);
                FindCutTexts(step.Name);
            }
        }
        finally
        {
            Log.Written -= Collect;
        }

        // Asserted only after the last step, so a problem in an early step doesn't keep the later
        // ones from running.
        Assert.Empty(problems);

        void FindCutTexts(string when)
        {
            foreach (var text in loop.Stage.FindAll<Text>())
            {
                // Text in an input field may be cut, since what is typed can be longer than the
                // field.
                if (text.IsCut && text.Object.GetInParents<TextInput>() is null)
                    problems.Add($"{when}, '{text.Value}' has too little room");
            }
        }
    }
}
