using static Content.Pictures.ShipDeck;

namespace Content.Pirates;

/// <summary>The figurehead at a ship's bow, and the button that turns it into another.</summary>
public static class Figureheads
{
    /// <summary>Adds it by the middle of its foot.</summary>
    /// <param name="nearness">How near it is drawn.</param>
    public static CorvelleFirstFigureheadChanger AddFigureheads(this Backdrop scenery, float x, float y, float nearness)
    {
        Piece bow = scenery.Thing("Figureheads", x, y).AtDepth(nearness);
        Piece unicorn = bow.AddFigure("Unicorn", FigureheadUnicorn);
        Piece mermaid = bow.AddFigure("Mermaid", FigureheadMermaid);
        Piece lantern = bow.ByTheFoot(CorvelleFirstFigureheadChanger.LANTERN, FigureheadLantern);
        lantern.Thing("Light").Layers(FigureheadLanternLight).Glowing().Hidden(); // its first child
        lantern.Layers(FigureheadLantern).TouchDisc(140, 0, -90);
        Piece dolphin = bow.AddFigure("Dolphin", FigureheadDolphin);

        unicorn.Pressed().Wobbles().Sounds(Sounds.Animal.Horse).Puffs(Puff.Sparkles, 0, -150);
        mermaid.Pressed().Wobbles().Sounds(Sounds.Magic.Sparkle).Puffs(Puff.Hearts, 0, -170);
        lantern.Pressed().Swings(degrees: 6).Sounds(Sounds.Switch.Lamp);
        dolphin.Pressed().Wobbles().Sounds(Sounds.Water.Squirt).Puffs(Puff.Drops, 0, -150);

        CorvelleFirstFigureheadChanger changer = bow.Add<CorvelleFirstFigureheadChanger>();
        changer.figureheads = [unicorn.Transform, mermaid.Transform, lantern.Transform, dolphin.Transform];
        foreach (Piece later in new Piece[] { mermaid, lantern, dolphin })
        {
            later.Tinted(Color.White.WithAlpha(0));
            later.Clickable.clickableCollider.IsEnabled = false;
        }
        return changer;
    }

    private static Piece AddFigure(this Piece bow, string name, Picture picture) =>
        bow.ByTheFoot(name, picture).Layers(picture).TouchDisc(140, 0, -90);

    private static Piece ByTheFoot(this Piece bow, string name, Picture picture) =>
        bow.Thing(name, 0, Board.Pixels(picture.DrawnArea.Min.Y));
}
