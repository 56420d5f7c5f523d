using Content.Pirates;
using static Content.Pictures.ShipDeck;

namespace Content;

/// <summary>
/// The background of the pirate ship's deck: the sea, the beach at which the ship lies, and the ship itself, from the raised stern to the
/// round bow.
/// </summary>
/// <remarks>
/// Positions are pixels from the upper left corner of the place. The ship's stern is at x = 0. The parts of the ship are sorted by the y at
/// which they count as standing, their depth. Each hides those with a smaller one.
/// </remarks>
internal static class ShipDeckScenery
{
    private const float HORIZON_Y = 326;
    private const float GAP_WIDTH = 250; // of the opening in the rail, before the gangway
    private const float RAIL_TOP_Y = -109; // from the foot of the rail

    // Depths, from the back to the front.
    private const float GANGWAY_DEPTH = ShipDeck.SHIP_DEPTH;
    private const float RAIL_DEPTH = GANGWAY_DEPTH + 1;
    private const float PLANKS_DEPTH = GANGWAY_DEPTH + 2;
    private const float SNOW_DEPTH = GANGWAY_DEPTH + 3;
    private const float STERN_DEPTH = GANGWAY_DEPTH + 4;
    private const float FIGUREHEAD_DEPTH = GANGWAY_DEPTH + 6; // in front of everything else that is painted here

    public static void AddOpenSea(this Backdrop scenery)
    {
        scenery.AddSky(sunX: 372, sunY: 66);
        scenery.AddFullWidthStrips(Sea);
        scenery.Put(Pictures.Harbour.FarSailboat, 3920, HORIZON_Y).Scaled(0.8f);
        scenery.Put(Pictures.Harbour.Island, 4140, HORIZON_Y);
        scenery.Put(Beach, ShipDeck.GANGWAY_X, Board.FLOOR_Y);
        scenery.AddRopes();
    }

    /// <summary>Adds the gangway, the rail with a gap for it, the planks and the stern.</summary>
    public static void AddShip(this Backdrop scenery)
    {
        scenery.AddGroup("Way ashore", ShipDeck.GANGWAY_X, Board.FLOOR_Y).DrawnAsIfAtY(GANGWAY_DEPTH).Put(Gangway);
        AddRail(scenery);
        AddDeck(scenery);
        AddSternHull(scenery);
    }

    /// <summary>Adds the rail in two parts: from the stern to the gap for the gangway, and from there to the bow.</summary>
    private static void AddRail(Backdrop scenery)
    {
        // From the bow, so that every x is negative. Tiles lie at multiples of their width from there, so the last one ends at the bow.
        const float STERN_X = -ShipDeck.BOW_X;
        const float GAP_RIGHT = ShipDeck.GANGWAY_X + GAP_WIDTH / 2 - ShipDeck.BOW_X;
        const float GAP_LEFT = GAP_RIGHT - GAP_WIDTH;

        Piece rail = scenery.AddGroup("Rail", ShipDeck.BOW_X, Board.FLOOR_Y).DrawnAsIfAtY(RAIL_DEPTH);
        rail.AddTileStrip(Pictures.ShipDeck.Rail, 0, width: GAP_LEFT - STERN_X, left: STERN_X);
        rail.AddTileStrip(Pictures.ShipDeck.Rail, 0, width: -GAP_RIGHT, left: GAP_RIGHT);
        rail.AddSnowOnEdge(left: STERN_X, right: GAP_LEFT, y: RAIL_TOP_Y).AddSnowOnEdge(left: GAP_RIGHT, right: 0, y: RAIL_TOP_Y);
    }

    private static void AddDeck(Backdrop scenery)
    {
        Piece deck = scenery.AddGroup("Deck", ShipDeck.BOW_X, Board.FLOOR_Y).DrawnAsIfAtY(PLANKS_DEPTH);
        deck.AddTileStrip(Deck, 0, width: ShipDeck.BOW_X, left: -ShipDeck.BOW_X);
        deck.Layers(Bow, BowRail);
        scenery.AddSnowOnGroundEndingAt(end: ShipDeck.BOW_X + 60, isToTheLeft: true, depth: SNOW_DEPTH);
    }

    /// <summary>Adds the stern with its own rail, which begins beyond the left end of the place.</summary>
    private static void AddSternHull(Backdrop scenery)
    {
        Piece stern = scenery.AddGroup("Stern", 0, Board.FLOOR_Y).DrawnAsIfAtY(STERN_DEPTH);
        Piece upperRail = stern.AddGroup("Upper rail", -110, -194);
        upperRail.AddTileStrip(Pictures.ShipDeck.Rail, 0, width: 710).AddSnowOnEdge(left: 110, right: 710, y: RAIL_TOP_Y);
        stern.Put(RailPost, 634, -190);
        stern.Layers(Stern).LitAtNight(SternLights);
    }

    /// <summary>Adds the unicorn at the bow, and the button that turns it into another figurehead.</summary>
    public static void AddFigurehead(this Backdrop scenery)
    {
        CorvelleFirstFigureheadChanger changer =
            scenery.AddFigureheads(ShipDeck.BOW_X + 272, Board.FLOOR_Y - 185, FIGUREHEAD_DEPTH);

        // The button is just in front of its post, which is one of the saved things of the deck.
        Piece panel = scenery.AddGroup("Figurehead's button", ShipDeck.FIGUREHEAD_POST_X, 516);
        panel.DrawnAsIfAtY(ShipDeck.FIGUREHEAD_POST_Y + 1);
        panel.AddButton(FigureheadButton, FigureheadButtonPressed, 0, 0).Sounds(Sounds.Switch.Button).Does(changer.ChangeFigurehead);
    }
}
