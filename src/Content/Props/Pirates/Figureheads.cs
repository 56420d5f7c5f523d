using static Content.Pictures.ShipDeck;

namespace Content.Pirates;

/// <summary>The figurehead at a ship's bow. It can change into a unicorn, a mermaid, a lantern and a dolphin.</summary>
public static class Figureheads
{
    /// <summary>Adds the figureheads, all with the middle of their foot at this position. Only the first one is shown.</summary>
    /// <param name="depth">The y on which they count as standing. What stands further down is drawn in front of them.</param>
    /// <returns>The component that changes one figurehead into the next.</returns>
    public static CorvelleFirstFigureheadChanger AddFigureheads(this Backdrop scenery, float x, float y, float depth)
    {
        Piece bow = scenery.AddGroup("Figureheads", x, y).DrawnAsIfAtY(depth);
        Piece unicorn = bow.AddFigure("Unicorn", FigureheadUnicorn);
        Piece mermaid = bow.AddFigure("Mermaid", FigureheadMermaid);
        Piece lantern = bow.AddLantern();
        Piece dolphin = bow.AddFigure("Dolphin", FigureheadDolphin);

        unicorn.Pressed().Wobbles().Sounds(Sounds.Animal.Horse).Puffs(Puff.Sparkles, 0, -150);
        mermaid.Pressed().Wobbles().Sounds(Sounds.Magic.Sparkle).Puffs(Puff.Hearts, 0, -170);
        lantern.Pressed().Swings(degrees: 6).Sounds(Sounds.Switch.Lamp);
        dolphin.Pressed().Wobbles().Sounds(Sounds.Water.Squirt).Puffs(Puff.Drops, 0, -150);

        CorvelleFirstFigureheadChanger changer = bow.Add<CorvelleFirstFigureheadChanger>();
        changer.figureheads = [unicorn.Transform, mermaid.Transform, lantern.Transform, dolphin.Transform];
        foreach (Piece hidden in new Piece[] { mermaid, lantern, dolphin })
        {
            hidden.Tinted(Color.White.WithAlpha(0));
            hidden.Clickable.clickableCollider.IsEnabled = false;
        }
        return changer;
    }

    private static Piece AddLantern(this Piece bow)
    {
        Piece lantern = bow.AddEmptyFigure(CorvelleFirstFigureheadChanger.LANTERN_NAME, FigureheadLantern);
        // has to be the first child: the changer switches it on
        lantern.AddGroup("Light").Layers(FigureheadLanternLight).Glowing().Hidden();
        return lantern.Layers(FigureheadLantern).TouchDisc(width: 140, x: 0, y: -90);
    }

    private static Piece AddFigure(this Piece bow, string name, Picture picture) =>
        bow.AddEmptyFigure(name, picture).Layers(picture).TouchDisc(width: 140, x: 0, y: -90);

    /// <summary>Adds a figure without any picture yet, so high that the lower edge of this picture will be at the figure's foot.</summary>
    private static Piece AddEmptyFigure(this Piece bow, string name, Picture picture) =>
        bow.AddGroup(name, 0, Board.Pixels(picture.DrawnArea.Min.Y));
}
