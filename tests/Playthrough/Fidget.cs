/*
 * Plays the game for a number of game hours with random input and reports memory, frame time,
 * coins and errors after each hour. Play opens the game and repeats DoRandomAction until the time
 * is up or the loop quits. Every choice draws from one seeded Random, so adding, removing or
 * reordering draws changes what a given seed does.
 */
using System.Diagnostics;
using System.Globalization;
using Content.Tests.Play;
using Game.Buildings;
using Game.Tables;
using Game.UiViews;

namespace Playthrough;

/// <summary>Walks, clicks, drags and presses keys at random, to find errors that no planned test would.</summary>
internal sealed class Fidget(HomePlayer player, GameLoop loop, Random random)
{
    private const double Hour = 3600;

    private static readonly Key[] Keys = [Key.Escape, Key.Enter, Key.Tab, Key.Space, Key.Up, Key.Down, Key.Left, Key.Right];

    /// <param name="from">A saved game, or null for a new one.</param>
    /// <param name="seed">Runs with the same seed do the same.</param>
    /// <returns>Whether no errors were logged.</returns>
    public static bool Play(string? from, int hours, int seed)
    {
        var loop = SaveFolder.Open(from);
        using var player = new HomePlayer(loop);
        var fidget = new Fidget(player, loop, new Random(seed));
        for (var hour = 1; hour <= hours && !loop.IsQuitting; hour++)
        {
            var firstFrame = loop.Clock.Frame;
            var watch = Stopwatch.StartNew();
            // Hours are measured on the player's clock, while the stopwatch measures real time for
            // the cost per frame.
            var end = player.Now + Hour;
            while (player.Now < end && !loop.IsQuitting)
                fidget.DoRandomAction();

            Console.WriteLine(string.Create(CultureInfo.InvariantCulture,
                $"hour {hour}: {GC.GetTotalMemory(forceFullCollection: true) >> 20} MB, "
                + $"{watch.Elapsed.TotalMilliseconds / (loop.Clock.Frame - firstFrame):0.00} ms per frame, "
                + $"{player[GameData.REGULAR_COINS]} coins, {player.Errors.Count} errors"));
        }

        // Repeated errors are printed once, but a single one is enough to make the result false.
        foreach (var error in player.Errors.Distinct())
            Console.WriteLine(error);
        return player.Errors.Count == 0;
    }

    private void DoRandomAction()
    {
        switch (random.Next(10))
        {
            // Without a hero, 0 to 3 fall through to the next case, so buttons get 8 of 10 draws
            // instead of 4.
            case < 4 when player.HasHero:
                WalkToRandom(player.All<BuildingView>());
                break;
            case < 8:
                PressRandomButton();
                break;
            case 8:
                // Drags from one random point through a second to a third, then turns the wheel by
                // -3 to 3, as the upper bound is exclusive.
                player.Input.MoveTo(RandomPoint()).Press().MoveTo(RandomPoint())
                    .MoveTo(RandomPoint()).Release().Wheel(random.Next(-3, 4));
                break;
            default:
                player.Input.Tap(Keys[random.Next(Keys.Length)]);
                break;
        }

        // Lets up to three seconds pass, also after actions that found nothing to do, so that the
        // hour in Play comes to its end.
        player.Play(random.NextDouble() * 3);
    }

    private void WalkToRandom(List<BuildingView> buildings)
    {
        if (buildings.Count == 0)
            return;

        var around = new Vector3(random.Next(-4, 5), 0, random.Next(-4, 5));
        player.WalkTo(buildings[random.Next(buildings.Count)].Transform.Position + around, atMost: random.Next(2, 20));
    }

    private void PressRandomButton()
    {
        // Leaving the game would end the test.
        var exit = player.Shown<UiSettingsView>()?.ButtonQuit;
        var buttons = player.All<Selectable>().FindAll(button => button.Object.IsActiveInHierarchy && button != exit);
        if (buttons.Count > 0)
            player.Tap(buttons[random.Next(buttons.Count)]);
    }

    private Vector2 RandomPoint()
    {
        var size = loop.Module<Engine.Drawing.Screen>().Size;
        return new Vector2(random.NextSingle() * size.X, random.NextSingle() * size.Y);
    }
}
