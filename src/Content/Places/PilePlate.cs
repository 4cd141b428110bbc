using System.Numerics;
using Content.Theme;
using Engine.Ui;
using Engine.Ui.Layout;
using Game.Models.GameZones;

namespace Content.Places;

/// <summary>Says what lies in a pile and how much: one below the other, or side by side over the hero.</summary>
internal sealed class PilePlate : PlateText
{
    private readonly Image _icon = new() { CatchesPointer = false };
    private readonly Text _amount = Labels.Number("", 120);
    private readonly Column _below = new() { Spacing = -16, Alignment = Side.Center };
    private readonly Row _beside = new() { Spacing = 16, Padding = new Margins(30, 10), Alignment = Side.Center };

    public PilePlate()
    {
        View = new UiCanvasCollectView(_amount, _icon);
        this.Stretched().With(Board.Fitting().At(Side.Bottom, 0, Foot).And(_below, _beside).With(_icon, _amount));
        Arrange();
    }

    public UiCanvasCollectView View { get; }

    protected override void Arrange()
    {
        (_below.Enabled, _beside.Enabled) = (!IsRaised, IsRaised);
        _icon.Sized(IsRaised ? 150 : 250, IsRaised ? 150 : 250);
        Board.Transform.LocalScale = new Vector3(IsRaised ? RaisedSize : 1);
    }
}
