using Content.Pirates;
using static Content.Pictures.ShipDeck;

namespace Content;

/// <summary>The sea, the beach at which the ship lies, and the ship itself, from the stern's upper deck to the round bow.</summary>
internal static class ShipDeckScenery
{
    private const float HORIZON_Y = 326;
    private const float GAP_WIDTH = 250; // in the rail, before the gangway
    private const float RAIL_TOP_Y = -109;

    public static void AddOpenSea(this Backdrop scenery)
    {
        scenery.AddHeavens(sunX: 372, sunY: 66);
        scenery.Along(Sea);
        scenery.Put(Pictures.Harbour.FarSailboat, 3920, HORIZON_Y).Scaled(0.8f);
        scenery.Put(Pictures.Harbour.Island, 4140, HORIZON_Y);
        scenery.Put(Beach, ShipDeck.GANGWAY_X, Board.FLOOR_Y);
        scenery.AddRopes();
    }

    /// <summary>Adds the planks, the rail with its gap for the gangway, and the stern.</summary>
    public static void AddPlanks(this Backdrop scenery)
    {
        // From the bow.
        const float GAP_RIGHT = ShipDeck.GANGWAY_X + GAP_WIDTH / 2 - ShipDeck.BOW_X;
        const float GAP_LEFT = GAP_RIGHT - GAP_WIDTH;

        scenery.Thing("Way ashore", ShipDeck.GANGWAY_X, Board.FLOOR_Y).AtDepth(ShipDeck.RAIL_DEPTH).Put(Gangway);
        Piece rail = scenery.Thing("Rail", ShipDeck.BOW_X, Board.FLOOR_Y).AtDepth(ShipDeck.RAIL_DEPTH + 1);
        rail.Strip(Pictures.ShipDeck.Rail, 0, ShipDeck.BOW_X + GAP_LEFT, left: -ShipDeck.BOW_X)
            .Strip(Pictures.ShipDeck.Rail, 0, -GAP_RIGHT, left: GAP_RIGHT);
        rail.SnowCap(left: -ShipDeck.BOW_X, right: GAP_LEFT, y: RAIL_TOP_Y).SnowCap(left: GAP_RIGHT, right: 0, y: RAIL_TOP_Y);

        Piece deck = scenery.Thing("Deck", ShipDeck.BOW_X, Board.FLOOR_Y).AtDepth(ShipDeck.RAIL_DEPTH + 2);
        deck.Strip(Deck, 0, ShipDeck.BOW_X, left: -ShipDeck.BOW_X);
        deck.Layers(Bow, BowRail);
        scenery.SnowOnGround(ShipDeck.BOW_X + 60, isToTheLeft: true, depth: ShipDeck.RAIL_DEPTH + 3);

        Piece stern = scenery.Thing("Stern", 0, Board.FLOOR_Y).AtDepth(ShipDeck.RAIL_DEPTH + 4);
        stern.Thing("Upper rail", -110, -194).Strip(Pictures.ShipDeck.Rail, 0, 710).SnowCap(left: 110, right: 710, y: RAIL_TOP_Y);
        stern.Put(RailPost, 634, -190);
        stern.Layers(Stern).LitAtNight(SternLights);
    }

    /// <summary>Adds the unicorn at the bow, and the button that turns it into another figurehead.</summary>
    public static void AddFigurehead(this Backdrop scenery)
    {
        CorvelleFirstFigureheadChanger changer =
            scenery.AddFigureheads(ShipDeck.BOW_X + 272, Board.FLOOR_Y - 185, ShipDeck.RAIL_DEPTH + 6);
        Piece post = scenery.Thing("Figurehead's button", ShipDeck.FIGUREHEAD_POST_X, 516).AtDepth(ShipDeck.FIGUREHEAD_POST_Y + 1);
        post.Button(FigureheadButton, FigureheadButtonPressed, 0, 0).Sounds(Sounds.Switch.Button).Does(changer.ChangeFigurehead);
    }
}
