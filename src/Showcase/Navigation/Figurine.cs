/*
 * Makes simple people and animals out of a few painted shapes. The meshes are built once in static
 * fields and shared, while each read of a property and each call of Villager returns a new scene
 * object, so a caller has to keep the one it wants to move.
 */
using Content.Models;
using Engine.Drawing;
using Engine.Modelling;
using Engine.Scenes;
using static Engine.Modelling.Shapes;

namespace Showcase.Navigation;

internal static class Figurine
{
    private static readonly Mesh[] Villagers =
    [
        Person(Palette.Crimson, Palette.Wood), Person(Palette.Cloth, Palette.DarkWood), Person(Palette.Leaves, Palette.Gold),
    ];

    private static readonly Mesh CustomerMesh = Person(Palette.Gold, Palette.DarkWood);
    private static readonly Mesh SoldierMesh = Person(Palette.Blue, Palette.Iron);
    private static readonly Mesh SheepMesh = Beast(Palette.Cloth, Palette.Ink);
    private static readonly Mesh WolfMesh = Beast(Palette.DarkIron, Palette.DarkViolet);

    public static SceneObject Customer => Make("Customer", CustomerMesh);

    public static SceneObject Soldier => Make("Soldier", SoldierMesh);

    public static SceneObject Sheep => Make("Sheep", SheepMesh);

    public static SceneObject Wolf => Make("Wolf", WolfMesh);

    /// <summary>
    /// The index wraps around the looks: 4 gives the second one. It must not be negative, as the
    /// remainder would be negative too.
    /// </summary>
    public static SceneObject Villager(int index) => Make("Villager", Villagers[index % Villagers.Length]);

    private static SceneObject Make(string name, Mesh mesh) => new(name) { Components = { new MeshRenderer(mesh) } };

    /// <summary>
    /// The head reaches down into the coat and up into the hat, so no gap shows. The eyes are on
    /// the +Z side, which makes that the front.
    /// </summary>
    private static Mesh Person(Color coat, Color hat) => new Shape
    {
        Lathe(8, (0.3f, 0.05f), (0.34f, 0.3f), (0.2f, 0.8f)).Paint(coat),
        Ball(0.32f).Up(1.05f).Paint(Palette.Skin),
        Ball(0.05f).At(0.12f, 1.08f, 0.3f).BothSides().Paint(Palette.Ink),
        Lathe(8, (0.36f, 1.18f), (0.3f, 1.3f), (0, 1.45f)).Paint(hat),
    }.ToMesh("Person", Finish.Loose);

    private static Mesh Beast(Color fur, Color face) => new Shape
    {
        Ball(0.36f).Scale(0.9f, 0.85f, 1.3f).Up(0.5f).Paint(fur),
        Ball(0.2f).At(0, 0.65f, 0.5f).Paint(face),
        Cylinder(0.07f, 0.3f).At(0.16f, 0, 0.25f).BothSides().Paint(face),
        Cylinder(0.07f, 0.3f).At(0.16f, 0, -0.25f).BothSides().Paint(face),
    }.ToMesh("Beast", Finish.Loose);
}
