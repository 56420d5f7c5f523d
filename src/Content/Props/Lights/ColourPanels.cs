using static Content.Pictures.Club;

namespace Content.Lights;

/// <summary>A heart on the wall that shines in its next colour at each touch.</summary>
public static class ColourPanels
{
    public static void AddColourPanel(this Stage room, float x, float y)
    {
        Piece panel = room.Thing("Colour panel", x, y);
        Piece halo = panel.Thing("Halo").Glowing().IgnoredByFingers().Layers(ColourPanelGlow).Tinted(DiscoColours.Bright[0]).Brightens(2.6f);
        panel.Put(ColourPanel);
        Piece heart = panel.Thing("Heart").Glowing().Layers(ColourPanelWhite).Tinted(DiscoColours.Bright[0]);
        panel.AtNight().Shows(halo);

        panel.Pressed().Wobbles(heart);
        ColorChanging colours = panel.Add<ColorChanging>();
        colours.renderers = [.. panel.GameObject.GetComponentsBelow<SpriteRenderer>(includeInactive: true).Where(IsWhite)];
        colours.colors = DiscoColours.Bright;
        colours.tapSound = Sounds.Play.XylophoneKeys[4];

        bool IsWhite(SpriteRenderer part) => part.Transform.Parent == halo.Transform || part.Transform.Parent == heart.Transform;
    }
}
