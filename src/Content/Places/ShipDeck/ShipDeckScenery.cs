using Content.Pirates;
using static Content.Pictures.ShipDeck;

namespace Content;

/// <summary>The sea, the beach where the ship lies, and the planks, from the stern's upper deck to the round bow.</summary>
internal static class ShipDeckScenery
{
    private const float HORIZON = 326;
    private const float GAP = 250; // in the rail: one tile of it
    private const float RAIL_TOP = -109;

    public static void AddOpenSea(this Backdrop scenery)
    {
        scenery.AddHeavens(sunX: 372, sunY: 66);
        scenery.Along(Sea);
        scenery.Put(Pictures.Harbour.FarSailboat, 3920, HORIZON).Scaled(0.8f);
        scenery.Put(Pictures.Harbour.Island, 4140, HORIZON);
        scenery.Put(Beach, ShipDeck.GANGWAY, Board.FLOOR_LINE);
        scenery.AddRopes();
    }

    /// <summary>All that lies further off stands above the rail, and is drawn behind it.</summary>
    public static void AddPlanks(this Backdrop scenery)
    {
        const float GAP_RIGHT = ShipDeck.GANGWAY + GAP / 2 - ShipDeck.BOW;
        const float GAP_LEFT = GAP_RIGHT - GAP;

        scenery.Thing("Way ashore", ShipDeck.GANGWAY, Board.FLOOR_LINE).AtDepth(ShipDeck.RAIL).Put(Gangway);
        Piece rail = scenery.Thing("Rail", ShipDeck.BOW, Board.FLOOR_LINE).AtDepth(ShipDeck.RAIL + 1);
        rail.Strip(Pictures.ShipDeck.Rail, 0, ShipDeck.BOW + GAP_LEFT, left: -ShipDeck.BOW)
            .Strip(Pictures.ShipDeck.Rail, 0, -GAP_RIGHT, left: GAP_RIGHT);
        rail.SnowCap(-ShipDeck.BOW, GAP_LEFT, RAIL_TOP).SnowCap(GAP_RIGHT, 0, RAIL_TOP);

        Piece deck = scenery.Thing("Deck", ShipDeck.BOW, Board.FLOOR_LINE).AtDepth(ShipDeck.RAIL + 2);
        deck.Strip(Deck, 0, ShipDeck.BOW, left: -ShipDeck.BOW);
        deck.Layers(Bow, BowRail);
        scenery.SnowOnGround(ShipDeck.BOW + 60, isToTheLeft: true, depth: ShipDeck.RAIL + 3);

        Piece stern = scenery.Thing("Stern", 0, Board.FLOOR_LINE).AtDepth(ShipDeck.RAIL + 4);
        stern.Thing("Upper rail", -110, -194).Strip(Pictures.ShipDeck.Rail, 0, 710).SnowCap(110, 710, RAIL_TOP);
        stern.Put(RailPost, 634, -190);
        stern.Layers(Stern).LitAtNight(SternLights);
    }

    /// <summary>The unicorn at the bow, and the button that turns it into another figurehead.</summary>
    public static void AddFigurehead(this Backdrop scenery)
    {
        CorvelleFirstFigureheadChanger changer = scenery.AddFigureheads(ShipDeck.BOW + 272, Board.FLOOR_LINE - 185, ShipDeck.RAIL + 6);
        Piece post = scenery.Thing("Figurehead's button", ShipDeck.FIGUREHEAD_POST, 516).AtDepth(ShipDeck.FIGUREHEAD_POST_FOOT + 1);
        post.Button(FigureheadButton, FigureheadButtonPressed, 0, 0).Sounds(Sounds.Switch.Button).Does(changer.ChangeFigurehead);
    }
}
