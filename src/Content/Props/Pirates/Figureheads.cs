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
        Piece lantern = bow.AddFigure(CorvelleFirstFigureheadChanger.LANTERN_NAME, FigureheadLantern, FigureheadLanternLight);
        Piece dolphin = bow.AddFigure("Dolphin", FigureheadDolphin);

        unicorn.Pressed().Wobbles().Sounds(Sounds.Animal.Horse).Puffs(Puff.Sparkles, 0, -150);
        mermaid.Pressed().Wobbles().Sounds(Sounds.Magic.Sparkle).Puffs(Puff.Hearts, 0, -170);
        lantern.Pressed().Swings(degrees: 6).Sounds(Sounds.Switch.Lamp);
        dolphin.Pressed().Wobbles().Sounds(Sounds.Water.Squirt).Puffs(Puff.Drops, 0, -150);

        CorvelleFirstFigureheadChanger changer = bow.Add<CorvelleFirstFigureheadChanger>();
        changer.figureheads = [unicorn.Transform, mermaid.Transform, lantern.Transform, dolphin.Transform];
        foreach (Piece later in new Piece[] { mermaid, lantern, dolphin }) later.WaitsForItsTurn();
        return changer;
    }

    /// <param name="light">What shines while this figure is shown, if it is a lantern.</param>
    private static Piece AddFigure(this Piece bow, string name, Picture picture, Picture? light = null)
    {
        float pivotY = Board.Pixels(picture.DrawnArea.Min.Y); // puts the lower edge of the picture at the figure's foot
        Piece figure = bow.AddGroup(name, 0, pivotY);
        if (light is not null) figure.AddGroup("Light").Layers(light).Glowing().Hidden(); // the changer expects it to be the first part
        return figure.Layers(picture).TouchDisc(width: 140, x: 0, y: -90);
    }

    /// <summary>Makes a figure unseen and untouchable. The changer later fades it in, and so it must not be switched off.</summary>
    private static void WaitsForItsTurn(this Piece figure)
    {
        figure.Tinted(Color.White.WithAlpha(0));
        figure.Clickable.clickableCollider.IsEnabled = false;
    }
}
