/*
 * Puts islanders into the home scene from one table, where the number of stops decides how each
 * behaves. Somebody with a single stop stays there, repeats a pastime and blocks the spot with an
 * obstacle; somebody with more walks between them as a navigation agent. AddTo builds them all
 * through Make, adds the obstacles, and hands the finished bodies to one AwakeInSight component.
 * Looks and Grounds are read from the same table, so a new entry shows up in them by itself.
 */
using System.Numerics;
using Content.Clips;
using Content.Effects;
using Content.Models;
using Content.Units;
using Engine.Animation;
using Engine.Drawing;
using Engine.Landscapes;
using Engine.Navigation;
using Engine.Scenes;

namespace Content.Levels;

/// <summary>
/// Islanders with time of their own. They chat, dance, hang up their washing and fish, carry something home, or run after
/// hens and kites. Wherever one looks there are some of them.
/// </summary>
internal static class HomeFolk
{
    /// <summary>Of a grown-up. The head of a child is a little larger than that.</summary>
    private const float ChildSize = 0.68f, ChildHead = 1.22f;

    /// <summary>
    /// Radius of the obstacle round a standing islander and also of the agent of a walking one.
    /// </summary>
    private const float StandingRoom = 0.35f;

    /// <summary>Hips on a bench are so much higher than on the ground.</summary>
    private const float BenchHeight = 0.38f;

    /// <summary>
    /// Relative to the body part that carries the load, not to the islander's feet.
    /// </summary>
    private static readonly Vector3 BeforeChest = new(0, 0.26f, 0.46f);

    /// <summary>
    /// A single stop makes somebody stand, two or more make him walk. Meshes are given as
    /// functions, so that they are fetched only when Make needs them. Some places depend on
    /// HomeFurniture: the islander at (7.1, 2.65) with turn 250 sits on the bench at (7, 2.6) with
    /// the same turn, so both must be moved together.
    /// </summary>
    private static readonly Islander[] All =
    [
        // Round the place before the castle.
        new(Townsfolk.Buyers[5], LeisureClips.Dance, (-5.4f, -10.4f)) { IsEmptyHanded = true },
        new(Townsfolk.Buyers[1], LeisureClips.Dance, (-6.5f, -9.4f)) { IsEmptyHanded = true, Turn = 180 },
        new(Townsfolk.Buyers[4], LeisureClips.Clap, (-6.9f, -11.2f)) { IsEmptyHanded = true, Turn = 60 },
        new(Figures.MarketBuyer, PeopleClips.Trade, (5.2f, -12.6f)) { Turn = 110, Every = 4.6f },
        new(Figures.Buyer, PeopleClips.Trade, (6.3f, -13)) { Turn = 290, Every = 5.8f },
        new(Figures.Woodcutter, LeisureClips.Knock, (9.3f, -3.4f)) { Turn = 100, Held = static () => Tools.Hammer },
        new(Townsfolk.Buyers[2], LeisureClips.HangUp, (12.9f, -7.2f)) { Turn = 300, IsEmptyHanded = true },
        new(Figures.Porter, PeopleClips.Trade, (18.2f, -6.6f)) { Turn = 100, Every = 6.4f },
        new(Figures.Seller, PeopleClips.Trade, (19.4f, -6.9f)) { Turn = 285, Every = 5.2f },
        new(Townsfolk.Buyers[4], LeisureClips.Sit, (7.1f, 2.65f)) { Turn = 250, Height = BenchHeight, IsEmptyHanded = true },

        // In the yards and gardens.
        new(Figures.Shepherd, PeopleClips.Shear, (4.8f, -17.2f)) { Turn = 270, Every = 1.4f },
        new(Figures.Buyer, LeisureClips.HangUp, (-11.3f, 13.1f)) { Turn = 10, IsEmptyHanded = true },
        new(Townsfolk.Buyers[2], LeisureClips.HangUp, (-11.9f, 31.6f)) { Turn = 10, IsEmptyHanded = true },
        new(Townsfolk.Merchants[1], LeisureClips.Sit, (11.8f, 3.7f)) { Turn = 70, IsEmptyHanded = true },

        // On the shores.
        new(Figures.Angler, PeopleClips.WaitForFish, (2.1f, -40.6f)) { Turn = 90 },
        new(Figures.Angler, PeopleClips.WaitForFish, (-9.4f, -40.8f)) { Turn = 190 },
        new(Figures.Angler, PeopleClips.WaitForFish, (5.5f, 37)) { Turn = 60 },

        // On their ways.
        new(Figures.Porter, PeopleClips.Free, (-8.6f, -5.4f), (8.4f, -4.4f)) { Load = static () => Parts.Crates },
        new(Townsfolk.Buyers[5], PeopleClips.Free, (1.4f, -13.2f), (0.6f, -26.4f)),
        new(Figures.Woodcutter, PeopleClips.Free, (-21.6f, -8), (-22.4f, 3), (-20.6f, 10.4f))
        {
            IsEmptyHanded = true, Load = static () => Goods.Wood,
        },
        new(Townsfolk.Buyers[1], PeopleClips.Free, (17.6f, -8), (7.6f, 6), (4, 12.4f)),
        new(Townsfolk.Merchants[2], PeopleClips.Free, (-8, 22), (11, 22)),
        new(Figures.Seller, PeopleClips.Free, (21.4f, -8.6f), (21, 7), (18, 17)) { Load = static () => Parts.Crates },
        new(Figures.Porter, PeopleClips.Free, (12, -28.6f), (-6, -30.2f)) { Load = static () => Parts.Crates },
    ];

    /// <summary>
    /// Several islanders share a figure, as the three anglers do, hence the removal of duplicates.
    /// </summary>
    public static IEnumerable<Figure> Looks => All.Select(static one => one.Who).Distinct();

    /// <summary>Nothing grows through their feet.</summary>
    public static IEnumerable<Yard> Grounds => All.Where(static one => one.IsStanding)
        .Select(static one => new Yard(one.Start, new Area(one.Start, new Vector2(0.8f))) { IsLevel = false });

    /// <summary>
    /// Needs the landscape that the scene shows, because feet, obstacles and stops are all set onto
    /// its ground.
    /// </summary>
    public static void AddTo(Scene scene, Landscape land)
    {
        // The list makes the query run just once. Left lazy, it would build and add all the people
        // again whenever it was enumerated.
        var people = All.Select(one => scene.Add(Make(one, land))).ToList();
        foreach (var one in All.Where(static one => one.IsStanding))
        {
            // An object of its own, which isn't among the people given to AwakeInSight. It lies on
            // the ground even if the islander sits higher.
            scene.Add(new SceneObject("Standing room")
            {
                Transform = { LocalPosition = land.OnGround(one.Start) },
                Components = { new NavigationObstacle { Radius = StandingRoom } },
            });
        }

        scene.Add(new SceneObject("Folk") { Components = { new AwakeInSight(people) } });
    }

    /// <summary>
    /// Builds the figure first, then changes its parts, and last gives it either a pastime or a
    /// round.
    /// </summary>
    private static SceneObject Make(Islander one, Landscape land)
    {
        var body = one.Who.Build(one.Pastime);
        (body.Transform.LocalPosition, body.Transform.LocalEulerAngles) =
            (land.OnGround(one.Start) + new Vector3(0, one.Height, 0), new(0, one.Turn, 0));
        // Hides both hand parts with whatever they show. A load still appears, since it hangs on
        // the body part; the woodcutter with his wood relies on that.
        if (one.IsEmptyHanded)
            Figure.PartOf(body, Figure.OtherHand).Active = Figure.PartOf(body, Figure.Hand).Active = false;
        // Swaps the mesh in the hand's own renderer, so the figure must have one there. Together
        // with IsEmptyHanded the tool would be hidden.
        if (one.Held is { } tool)
            Figure.PartOf(body, Figure.Hand).Get<MeshRenderer>()!.Mesh = tool();
        if (one.Load is { } load)
        {
            body.Get<StateAnimator>()!.SetBool(FigureAnimator.Stack, true);
            Figure.PartOf(body, Figure.Body).Add(new SceneObject("Load")
            {
                Transform = { LocalPosition = BeforeChest, LocalScale = new Vector3(0.6f) },
                Components = { new MeshRenderer(load()) { Roams = true } },
            });
        }

        if (one.IsChild)
        {
            // The neck's scale multiplies that of the whole body, so the head ends up at 0.68 *
            // 1.22, about 0.83 of a grown-up's.
            body.Transform.LocalScale = new Vector3(ChildSize);
            Figure.PartOf(body, Figure.Neck).Transform.LocalScale = new Vector3(ChildHead);
        }

        if (one.IsStanding)
            body.Add(new Pastime(one.Pastime, one.Every));
        else
        {
            // The agent gets its radius and speed here, while the round gets the stops as points
            // on the ground, in the order of the table.
            body.Add(new NavigationAgent { Radius = StandingRoom, Speed = one.Pace });
            body.Add(new Round([.. one.Stops.Select(stop => land.OnGround(new(stop.X, stop.Z)))], one.IsChild ? 0 : 3));
        }

        // The shadow is a child of the body and would float at hip height below somebody on a
        // bench, so it is shown only for those at ground level.
        var shadow = SoftShadow.Of(1.1f, 1.1f);
        shadow.Active = one.Height == 0;
        body.Add(shadow);
        return body;
    }

    /// <param name="Pastime">What he does.</param>
    /// <param name="Stops">Where he stands, or the places between which he goes.</param>
    private sealed record Islander(Figure Who, Clip Pastime, params (float X, float Z)[] Stops)
    {
        /// <summary>Seconds from one gesture to the next.</summary>
        public float Every { get; init; }

        /// <summary>
        /// Degrees about the vertical, applied when the body is placed.
        /// </summary>
        public float Turn { get; init; }

        /// <summary>
        /// Units above the ground at the first stop. Any value but 0 also switches the soft shadow
        /// off.
        /// </summary>
        public float Height { get; init; }

        /// <summary>Units a second.</summary>
        public float Pace { get; init; } = 1.7f;

        /// <summary>
        /// Shrinks the body, enlarges the head in proportion, and changes the second value given to
        /// Round.
        /// </summary>
        public bool IsChild { get; init; }

        /// <summary>
        /// Hides the parts in both hands, but not a load.
        /// </summary>
        public bool IsEmptyHanded { get; init; }

        /// <summary>Instead of his usual tool.</summary>
        public Func<Mesh>? Held { get; init; }

        /// <summary>In his arms.</summary>
        public Func<Mesh>? Load { get; init; }

        /// <summary>
        /// The table's Z becomes Y of the vector, as in other ground places. There must be at least
        /// one stop, or this throws.
        /// </summary>
        public Vector2 Start => new(Stops[0].X, Stops[0].Z);

        /// <summary>
        /// Decides between Pastime and Round in Make, and who gets an obstacle and a place in
        /// Grounds.
        /// </summary>
        public bool IsStanding => Stops.Length == 1;
    }
}
