/*
 * Base of the window designs, which gives them the holm behind the window, icons from the sample
 * data, text in two languages and posed figures. A design overrides Make and calls these helpers
 * while it builds its parts. The language is one static flag shared by the designs, so a switch
 * made in one also holds for the next one built.
 */
using System.Numerics;
using Content.Units;
using Engine.Drawing;
using Engine.Scenes;
using Engine.Ui;
using Game.Settings;
using Showcase.Levels;
using Showcase.Screens;
using Showcase.Widgets;

namespace Showcase.Designs;

/// <summary>How a window shall look: real pieces with made-up content, over the holm.</summary>
public abstract class Design : UiExhibit
{
    private static bool _isGerman;

    public sealed override string Group => "Designs";

    public override float PictureAfter => 1.2f;

    protected static GameData GameData => Samples.GameData;

    protected static Picture Icon(string name) => GameData.GetIcon(name)!;

    protected static Picture Coin => GameData.GetCurrencyData("RegularCoins")!.Icon!;

    protected static Picture Gem => GameData.GetCurrencyData("Gem")!.Icon!;

    protected static Picture Ticket => GameData.GetCurrencyData("Tickets")!.Icon!;

    /// <summary>
    /// The name must exist in the sample data: the exclamation marks only quiet the compiler, and a
    /// lookup that gives null throws as soon as Icon is read.
    /// </summary>
    protected static Picture Good(string name) => GameData.GetCurrencyData(name)!.Icon!;

    public override IEnumerable<ExhibitStep> Steps() =>
    [
        new("Other language", () =>
        {
            // The flag flips before the rebuild because In reads it while the parts are made;
            // labels that already exist keep their old words.
            _isGerman = !_isGerman;
            MakeAnew();
        }),
    ];

    /// <summary>The same in both languages, to see whether there is room.</summary>
    protected static string In(string english, string german) => _isGerman ? german : english;

    protected override void Prepare(Scene scene) => new HolmView().Build(scene);

    protected static UiPart Purse => Sketch.Purse((Coin, "12.3K"), (Gem, "85"), (Ticket, "3"));

    /// <summary>Somebody who stands still, with his arms a little away from his body.</summary>
    protected static SceneObject Stand(Figure figure, Mesh? right = null, Mesh? left = null, float lift = 0)
    {
        var body = figure.Build();
        // Only whether lift is above zero counts: 30 gives the same raised arm as 1 would.
        Turn(Figure.ArmRight, lift > 0 ? new Vector3(-50, 60, -30) : new Vector3(-28, 0, 12));
        // The left arm changes its pose when it has something to hold, while the right one goes by
        // lift alone, whatever is in the hand.
        Turn(Figure.ArmLeft, left is null ? new Vector3(-22, 0, -14) : new Vector3(0, 78, -10));
        Turn(Figure.Head, new Vector3(0, 6, 0));
        Turn(Figure.LegRight, new Vector3(-6, 0, 3));
        Turn(Figure.LegLeft, new Vector3(6, 0, -3));
        Hold(Figure.Hand, right);
        Hold(Figure.OtherHand, left);
        return body;

        void Turn(string part, Vector3 angles) => Figure.PartOf(body, part).Transform.LocalEulerAngles = angles;

        void Hold(string hand, Mesh? thing)
        {
            // The renderer goes onto the hand's own object, so the thing follows the arm's pose.
            // Null leaves the hand empty.
            if (thing is not null)
                Figure.PartOf(body, hand).Components.Add(new MeshRenderer(thing));
        }
    }
}
