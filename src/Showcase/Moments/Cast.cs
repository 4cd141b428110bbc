/*
 * Builds characters from figures and places them in the scene, with their height taken from the
 * land and their turn in degrees. AddHero uses AddPerson too and then adds a sword and a buckler
 * to the hands.
 */
using Content.Models;
using Content.Units;

namespace Showcase.Moments;

/// <summary>Adds characters without game logic to a scene.</summary>
internal sealed class Cast(Scene scene, Landscape land)
{
    public SceneObject AddPerson(Figure figure, float x, float z, float turn = 0)
    {
        var body = figure.Build();
        body.Transform.LocalPosition = land.OnGround(new Vector2(x, z));
        body.Transform.LocalEulerAngles = new Vector3(0, turn, 0);
        return scene.Add(body);
    }

    public SceneObject AddHero(float x, float z)
    {
        var hero = AddPerson(Figures.Warden, x, z);
        Figure.PartOf(hero, Figure.Hand).Add(new MeshRenderer(Gear.Sword[0]));
        Figure.PartOf(hero, Figure.OtherHand).Add(new MeshRenderer(Tools.Buckler));
        return hero;
    }
}
