using Content.Models;
using Content.Models.Ships;
using Content.Models.Wilds;
using Content.Theme;
using Content.Units;

namespace Content.Screens;

/// <summary>The background of the map: the sky, the horizon, the water, and animals and ships.</summary>
internal static class MapBackground
{
    /// <summary>Height of the horizon above the centre of the screen.</summary>
    private const float HorizonHeight = 345;

    /// <summary>Distance from the horizon to the lower edge of the area with waves.</summary>
    private const float WaveAreaHeight = 1100;

    /// <summary>Width of the sky and the sea, and height of each. Larger than any screen, even an upright one.</summary>
    private const float Size = 5200;

    /// <summary>The lands by their names in the map table, with the colours of sky and sea.</summary>
    public static readonly (string Name, LandColors Colors)[] Lands =
    [
        ("LandGreen", new("#3FA9F0", "#DDF6FA", "#86EEE6", "#0E86D2")),
        ("LandMarsh", new("#46B2EA", "#EAF9E4", "#8CF0D4", "#0A84BE")),
        ("LandAsh", new("#58AEEA", "#FFEBC0", "#A0F0DC", "#1280C0")),
        ("LandCrown", new("#5AA6EA", "#FFD08C", "#ACEEE4", "#1580C6")),
        ("LandMist", new("#7CC2F2", "#FAFDFF", "#B4F0F2", "#2290CC")),
        ("LandDusk", new("#4E9AE4", "#FFBC8A", "#A4E6EA", "#1878BE")),
        ("LandNight", new("#2360B8", "#8ED6F0", "#6FD2E6", "#0E55A6")),
        ("LandDawn", new("#55B2F0", "#FFDCC0", "#98ECE8", "#128AD0")),
    ];

    private static readonly Color Shallow = Color.Hex("#8CF5E6");
    private static readonly Color Deep = Color.Hex("#0B4A94");

    /// <summary>An irregular round area of lighter or darker water.</summary>
    private static readonly VectorIcon Patch = new("Patch", static p =>
    {
        var angle = MathF.Atan2(p.Y, p.X);
        return p.Length() - 0.72f - 0.1f * MathF.Sin(3 * angle + 0.6f) - 0.07f * MathF.Sin(5 * angle + 2);
    });

    /// <summary>The crest of a wave: a brush stroke that is thin at both ends.</summary>
    private static readonly VectorIcon Crest = new("Crest", static p =>
        MathF.Max(MathF.Abs(p.Y - 0.1f * MathF.Sin(4.2f * p.X)) - 0.4f * (1 - p.X * p.X), MathF.Abs(p.X) - 1));

    /// <summary>Position and size of each puff of a cloud, as fractions of the cloud's width.</summary>
    private static readonly (float X, float Y, float Width)[] Puffs =
        [(-0.34f, -0.06f, 0.34f), (0.36f, -0.08f, 0.32f), (-0.12f, 0.06f, 0.48f), (0.16f, 0.02f, 0.42f)];

    private static readonly RoundedBox FadingUpwards =
        new() { Radius = 0, Top = Color.White.WithAlpha(0), Bottom = Color.White };

    private static readonly RoundedBox FadingDownwards =
        new() { Radius = 0, Top = Color.White, Bottom = Color.White.WithAlpha(0) };

    /// <summary>
    /// Objects between the islands, which repeat along the whole map. There are none further away or in front of the islands,
    /// where hints and controls would cover them.
    /// </summary>
    private static IReadOnlyList<ModelPicture> Sights => field ??=
    [
        SightPicture(static () => Fleet.Raidship, 60, 12), SightPicture(static () => Beasts.Whale, 60, 14),
        SightPicture(static () => Islets.Rocks, 24, 16), BoatPicture(Figures.Fisher),
        SightPicture(static () => Islets.Pines, 24, 16), SightPicture(static () => Beasts.Dolphin, -60, 10),
        SightPicture(static () => Fleet.Longship, -50, 12),
    ];

    private static IReadOnlyList<ModelPicture> FarSights => field ??=
    [
        SightPicture(static () => Islets.Pines, 24, 6), SightPicture(static () => Islets.Keep, 24, 6),
        SightPicture(static () => Islets.Rocks, 24, 6), SightPicture(static () => Islets.Pines, 200, 6),
        SightPicture(static () => Islets.Rocks, 110, 6),
    ];

    private static ModelPicture Gull => field ??= SightPicture(static () => Beasts.Gull(flies: true), 130, 30);

    /// <summary>The part of the background that doesn't move with the islands.</summary>
    public static Box Horizon(ScrollView scroll, float landWidth)
    {
        var layers = new ColorLayers(
            Sky: Layer(picture: null, Size).At(Side.Center, Side.Bottom, 0, HorizonHeight),
            Haze: Layer(FadingUpwards, 230).At(Side.Center, Side.Bottom, 0, HorizonHeight),
            FarSea: Layer(FadingDownwards, 760).At(Side.Center, Side.Top, 0, HorizonHeight),
            NearSea: Layer(picture: null, Size).At(Side.Center, Side.Top, 0, HorizonHeight));
        var distantObjects = new Box().Stretched();
        for (var i = 0; i < 12; i++)
        {
            // The remainder makes the sizes look random.
            var size = 110 + i * 37 % 60;
            var sight = Labels.Icon(FarSights[i % FarSights.Count], size);
            sight.ColorOverride = Color.Hex("#BFE3F2").WithAlpha(0.5f);
            distantObjects.With(sight.At(Side.Center, Side.Bottom, i * 420 - 800, HorizonHeight - 45));
        }

        return new Box().Stretched().And(new FollowsScrolling(scroll, landWidth, distantObjects.RectOf(), layers)).With(
            layers.Sky, layers.Haze,
            Cloud(330, -640, 455), Cloud(300, 660, 450), Cloud(620, -930, 520), Cloud(620, 950, 530),
            layers.NearSea, layers.FarSea, distantObjects);

        static Image Layer(Picture? picture, float height) => new Image(picture) { CatchesPointer = false }.Sized(Size, height);

        static Box Cloud(float size, float x, float y) => CloudBank(size).At(Side.Center, Side.Center, x, y);
    }

    /// <summary>The water of one land, and the objects between its islands.</summary>
    /// <param name="landIndex">Each land has its own arrangement.</param>
    public static Box Water(int landIndex, float width, int islandCount)
    {
        var water = new Box().Stretched();
        const int patchCount = 7;
        for (var i = 0; i < patchCount; i++)
        {
            var color = (i % 2 == 0 ? Deep : Shallow).WithAlpha(0.1f);
            var xFraction = (i + 0.5f) / patchCount;
            Paint(Patch, color, xFraction, depth: 0.35f + 0.5f * GetRandom(i, 1), size: 900, heightScale: 0.2f);
        }

        for (var i = 0; i < 70; i++)
        {
            var depth = 0.04f + 0.96f * GetRandom(i, 2);
            var light = Color.White.WithAlpha(0.16f + 0.2f * GetRandom(i, 3));
            Paint(Crest, light, GetRandom(i, 4), depth, size: 60 + 260 * depth * GetRandom(i, 5), heightScale: 0.06f);
        }

        for (var i = 0; i < islandCount; i++)
        {
            var sightIndex = landIndex * islandCount + i;
            var x = width * i / islandCount;
            var y = 150 + 35 * GetRandom(i, 6);
            AddSight(Sights[sightIndex % Sights.Count], 100, x, y, rockingHeight: 3);
            AddSight(Gull, 62, x + 130, y + 165, rockingHeight: 9);
            AddSight(Gull, 46, x + 200, y + 190, rockingHeight: 7);
        }

        return water;

        float GetRandom(int i, int seed) => SeededRandom.At(i, landIndex, seed, 2);

        void AddSight(ModelPicture sight, float size, float x, float y, float rockingHeight) =>
            water.With(Labels.Icon(sight, size).At(Side.Left, Side.Center, x, y)
                .And(Motions.Afloat(x / width + size, rockingHeight, y)));

        // The depth is 0 at the horizon and 1 close to the viewer.
        void Paint(VectorIcon icon, Color color, float xFraction, float depth, float size, float heightScale)
        {
            // In perspective, distances are shorter near the horizon.
            var distanceFromHorizon = (0.5f * depth + 0.35f) * depth * WaveAreaHeight;
            var image = new Image(icon) { CatchesPointer = false, Color = color }.Sized(size, size)
                .At(Side.Left, Side.Center, width * xFraction, HorizonHeight - distanceFromHorizon);
            image.Transform.LocalScale = new Vector3(1, heightScale, 1);
            water.With(image);
        }
    }

    /// <summary>The hero's ship, with foam at its waterline.</summary>
    public static Box Ship(float width)
    {
        var view = new Box().Sized(width, width)
            .With(Pictures.OfHero(ShipPicture).Sized(width, width).At(Side.Center).And(Motions.Afloat(0)));
        foreach (var (x, y, length) in new[] { (-0.2f, 0.2f, 0.7f), (0.16f, 0.17f, 0.6f), (-0.04f, 0.13f, 0.5f) })
        {
            var foam = new Image(Crest) { CatchesPointer = false, Color = Color.White.WithAlpha(0.8f) }
                .Sized(length * width, length * width).At(Side.Bottom, Side.Center, x * width, y * width);
            foam.Transform.LocalScale = new Vector3(1, 0.12f, 1);
            view.With(foam);
        }

        return view;

        static ModelPicture ShipPicture(Figure hero) => Pictures.Group(400, 400, 58, 14,
            () => [Pictures.Put(MapPictures.CutBelowGround(Fleet.Outbound, 0.1f)), hero.Build().Put(0, 0.2f, 1.6f, 40, 1.5f)]);
    }

    /// <summary>Waves around an island.</summary>
    public static Box Ripples(float size)
    {
        var ripples = new Box().Sized(size, size);
        ripples.Transform.LocalScale = new Vector3(1, 0.42f, 1);
        foreach (var (fraction, alpha) in new[] { (1, 0.55f), (1.09f, 0.32f), (1.2f, 0.16f) })
        {
            var foam = Color.White.WithAlpha(alpha);
            var ring = new RoundedBox { Radius = size, Fill = Color.Clear, BorderWidth = 4, BorderColor = foam };
            ripples.With(new Image(ring) { CatchesPointer = false }.Sized(size * fraction, size * fraction).At(Side.Center));
        }

        return ripples;
    }

    /// <summary>A large, dense cloud that hides what is still unknown.</summary>
    public static Box CloudBank(float size)
    {
        var cloud = new Box().Sized(size, size * 0.5f);
        foreach (var (x, y, relativeWidth) in Puffs)
        {
            var width = size * relativeWidth;
            var puff = new RoundedBox { Radius = width / 2, Top = Color.White, Bottom = Color.Hex("#D9EEFA") };
            cloud.With(new Image(puff) { CatchesPointer = false }.Sized(width, width)
                .At(Side.Center, x * size, y * size));
        }

        return cloud;
    }

    private static ModelPicture BoatPicture(Figure crew) => Pictures.Group(200, 200, 58, 14,
        () => [Pictures.Put(MapPictures.CutBelowGround(Fleet.Rowboat(1), 0.1f)), crew.Build().Put(0, 0.2f, 0, 40, 1.3f)]);

    private static ModelPicture SightPicture(Func<Mesh> mesh, float yaw, float pitch) =>
        new(() => Pictures.Put(MapPictures.CutBelowGround(mesh(), 0)), 200, 200) { Yaw = yaw, Pitch = pitch };

    /// <summary>Colours of the sky from top to horizon, and of the sea from the horizon to the viewer.</summary>
    public readonly record struct LandColors(Color Sky, Color Haze, Color FarSea, Color NearSea)
    {
        public LandColors(string sky, string haze, string farSea, string nearSea)
            : this(Color.Hex(sky), Color.Hex(haze), Color.Hex(farSea), Color.Hex(nearSea))
        {
        }
    }

    /// <summary>The images that have the colours of the visible land.</summary>
    private sealed record ColorLayers(Image Sky, Image Haze, Image FarSea, Image NearSea);

    /// <summary>
    /// Blends between the colours of neighbouring lands while the map is scrolled, and moves the objects on the horizon
    /// slowly.
    /// </summary>
    private sealed class FollowsScrolling(
        ScrollView scroll,
        float landWidth,
        RectTransform distantObjects,
        ColorLayers layers) : SceneComponent
    {
        private const float ParallaxFactor = 0.1f;

        /// <summary>Sets the colours before the map is first rendered.</summary>
        protected override void OnEnabled() => OnLateUpdate();

        protected override void OnLateUpdate()
        {
            var scrolledDistance = -scroll.Content.AnchoredPosition.X;
            distantObjects.AnchoredPosition = new Vector2(-ParallaxFactor * scrolledDistance, 0);

            // Slightly less than the index of the last land, so that there is always another one to the right.
            var landPosition = Math.Clamp(scrolledDistance / landWidth, 0, Lands.Length - 1.001f);
            var leftLand = Lands[(int)landPosition].Colors;
            var rightLand = Lands[(int)landPosition + 1].Colors;
            var fraction = landPosition % 1;
            layers.Sky.Color = Color.Lerp(leftLand.Sky, rightLand.Sky, fraction);
            layers.Haze.Color = Color.Lerp(leftLand.Haze, rightLand.Haze, fraction);
            layers.FarSea.Color = Color.Lerp(leftLand.FarSea, rightLand.FarSea, fraction);
            layers.NearSea.Color = Color.Lerp(leftLand.NearSea, rightLand.NearSea, fraction);
        }
    }
}
