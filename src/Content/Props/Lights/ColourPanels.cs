using static Content.Pictures.Club;

namespace Content.Lights;

/// <summary>A panel on the wall with a shining heart. Each touch gives it the next colour.</summary>
public static class ColourPanels
{
    /// <summary>Hangs the panel on the wall.</summary>
    public static void AddColourPanel(this Stage room, float x, float y)
    {
        Piece panel = room.AddGroup("Colour panel", x, y);
        Piece halo = panel.AddGroup("Halo").Glowing().IgnoredByFingers()
            .Layers(ColourPanelGlow).Tinted(DiscoColours.EquallyBright[0]).LightsSurroundings(reachInUnits: 2.6f);
        panel.Put(ColourPanel);
        Piece heart = panel.AddGroup("Heart").Glowing().Layers(ColourPanelWhite).Tinted(DiscoColours.EquallyBright[0]);
        panel.AtNight().Shows(halo);

        panel.Pressed().Wobbles(heart);
        ColorChanging colours = panel.Add<ColorChanging>();
        colours.renderers = [.. panel.GameObject.GetComponentsBelow<SpriteRenderer>(includeInactive: true).Where(ChangesColour)];
        colours.colors = DiscoColours.EquallyBright;
        colours.tapSound = Sounds.ToyMusic.XylophoneKeys[4];

        // The frame of the panel keeps its colour.
        bool ChangesColour(SpriteRenderer part) =>
            part.Transform.Parent == halo.Transform || part.Transform.Parent == heart.Transform;
    }
}
