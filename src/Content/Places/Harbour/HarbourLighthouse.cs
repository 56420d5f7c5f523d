using Content.Ways;
using static Content.Pictures.Harbour;

namespace Content;

/// <summary>The lighthouse on its rock.</summary>
internal static class HarbourLighthouse
{
    public static void AddLighthouse(this Stage room)
    {
        Piece rock = room.Stand("Rock", Harbour.ROCK, Harbour.ROCK_TOP);
        rock.Layers(Rock);
        rock.Shelf(-180, 210, 0).MadeOf(Grounds.Grass);
        rock.Layers(Lighthouse).Put(LighthouseDoorClosed, 32).Scaled(0.9f);
        rock.Footing(-112, -238);
        rock.Put(LighthouseRail, 0, -236);
        rock.AddWinch(-170, -214, crankX: -76, crankY: -92);
    }
}
