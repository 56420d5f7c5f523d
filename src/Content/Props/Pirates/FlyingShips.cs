using static Content.Pictures.PirateBay;
using ShipStates = Framework.Custom.CorvelleSecondPirateShipFloating.ShipStates;

namespace Content.Pirates;

/// <summary>
/// A pirate ship with wings. A tap on its wheel lifts it off, and it sails through the clouds to the other end of its way. The ship itself
/// stays where it is on the screen: the sea moves past it.
/// </summary>
/// <param name="Deck">What people walk on.</param>
/// <param name="Aloft">On while the ship is in the air.</param>
/// <param name="NearSea">Holds everything that stays below when the ship lifts off.</param>
public sealed record FlyingShip(Surface Deck, Switch Aloft, Piece NearSea)
{
    /// <summary>Leaves things below when the ship lifts off, with all that is on them. They stand or float in the sea beside it.</summary>
    public void LeavesBelow(Transform[] things)
    {
        foreach (Transform thing in things) thing.SetParent(NearSea.Transform);
    }
}

/// <inheritdoc cref="FlyingShip"/>
public static class FlyingShips
{
    /// <summary>Height of the deck above the waterline, in pixels.</summary>
    public const float DECK_HEIGHT = 178;

    // The ends of the level part of the deck, in pixels from the middle of the ship.
    public const float STERN_X = -694;
    public const float BOW_X = 512;

    /// <summary>The steps by which the deck rises from <see cref="BOW_X"/> to the figurehead.</summary>
    private static readonly (float RightEnd, float Height)[] _bowSteps = [(560, 14), (600, 27), (640, 44), (676, 64)];

    // The names by which the ship and the sea around it find each other.
    private const string SHIP = "Flying ship";
    private const string NEAR_SEA = "Near sea";

    private const float CLIMB_HEIGHT = 220; // pixels
    private const float MARGIN = 100; // pixels beyond either end of the place, where things are still in reach

    private const float WHEEL_FRAME_SECONDS = 0.12f;
    private const float SAIL_FRAME_SECONDS = 0.35f;
    private const float WING_FRAME_SECONDS = 0.3f;

    /// <summary>Tells the ship at every visit what sinks when it lifts off.</summary>
    private static readonly Fitting _sinking = new(NEAR_SEA, props =>
        props.Find<CorvelleSecondPirateShipFloating>(SHIP).NearSea = props.Find<Transform>(NEAR_SEA));

    /// <summary>Adds the ship at the right end of its way. The position is the middle of its waterline.</summary>
    /// <param name="sea">Everything that moves past while the ship flies.</param>
    /// <param name="voyage">How far the ship sails, in pixels.</param>
    /// <param name="wayOff">Leads off the ship. It is shown only while the ship lies at the right end.</param>
    public static FlyingShip AddFlyingShip(this Stage room, Piece sea, float voyage, Piece wayOff, float x, float y)
    {
        float deckY = y - DECK_HEIGHT;
        Piece ship = room.AddFurniture(SHIP, x, y).DrawnAsIfAtY(deckY).FindableAs(SHIP);
        ship.Put(ShipMast, 0, -184);
        Piece sail = ship.Put(ShipSail1, 0, -618);
        Piece flappingSail = ship.Put(ShipSail1, 0, -618);
        sail.WobblesWhenPressed(Sounds.Tap.Cushion);
        ship.AddHull();
        Surface deck = room.AddDeck(x, deckY + 2);

        Piece side = room.AddFurniture("Wing", x - 120, y - 60).DrawnAsIfAtY(deckY + 4);
        Piece wing = side.Put(ShipWing1).Scaled(0.92f);
        Piece beatingWing = side.Put(ShipWing1).Scaled(0.92f);
        side.WobblesWhenPressed(Sounds.Animal.Wings);

        Switch aloft = ship.AddSwitch().Hides(sail).Hides(wing).Shows(flappingSail).Shows(beatingWing)
            .Animates(flappingSail, SAIL_FRAME_SECONDS, ShipSail1, ShipSail2)
            .Animates(beatingWing, WING_FRAME_SECONDS, ShipWing1, ShipWing2);
        CorvelleSecondPirateShipFloating flight = ship.AddFlight(room.AddWheel(x - 264, deckY + 6), aloft);
        flight.background = sea.Transform;
        flight.roomNavigator = wayOff.GameObject;
        flight.upFloat = Board.Units(-CLIMB_HEIGHT);
        flight.downFloat = sea.Transform.LocalY;
        flight.maxRight = sea.Transform.LocalX;
        flight.maxLeft = flight.maxRight + Board.Units(voyage);
        flight.goingLeft = true;
        return new FlyingShip(deck, aloft, room.AddPivot(NEAR_SEA, 0, Board.HEIGHT).FindableAs(NEAR_SEA));
    }

    /// <summary>
    /// Returns the area below a place, for its <see cref="Place.FurtherViews"/>. What the ship <see cref="FlyingShip.LeavesBelow"/> sinks
    /// into it, and still counts as reachable there.
    /// </summary>
    public static Rect ViewBelow(Place place) =>
        Rect.FromCorners(place.Point(-MARGIN, Board.HEIGHT + 3 * CLIMB_HEIGHT), place.Point(place.Width + MARGIN, Board.HEIGHT));

    private static void AddHull(this Piece ship)
    {
        ship.Layers(ShipRail).Put(Pictures.PirateBay.ShipCabin, -500, -186).WobblesWhenPressed(Sounds.Door.Knock);
        ship.AddGroup("Cabin", -500, -186).SnowCovers(ShipCabinSnow).LitAtNight(ShipCabinLights);
        ship.Put(ShipHull).Tapped().Sounds(Sounds.Tap.Wood).Puffs(Puff.Drops);
        ship.AtNight().Shows(ship.AddLight(-442, -296)); // the light from the cabin's windows
    }

    /// <summary>Adds the planks that people walk on.</summary>
    /// <returns>Their level part.</returns>
    private static Surface AddDeck(this Stage room, float x, float y)
    {
        Piece planks = room.AddFurniture("On deck", x, y);
        Surface deck = planks.AddShelf(STERN_X, BOW_X, 0).MadeOf(Grounds.Wood);
        float leftEnd = BOW_X;
        foreach ((float rightEnd, float height) in _bowSteps)
        {
            planks.AddShelf(leftEnd, rightEnd, -height).MadeOf(Grounds.Wood);
            leftEnd = rightEnd;
        }
        return deck;
    }

    private static ActionSpriteAnimator AddWheel(this Stage room, float x, float y)
    {
        Piece stand = room.AddFurniture("Ship's wheel", x, y).Layers(WheelStand);
        Piece wheel = stand.AddGroup("Wheel", 0, -108);
        ActionSpriteAnimator turning = wheel.AddAnimatedPicture(WHEEL_FRAME_SECONDS, Wheel1, Wheel2, Wheel3, Wheel4).Looping();
        wheel.TouchArea(0, 0, width: 170, height: 170).Pulled().Wobbles().Sounds(Sounds.Tap.Wood).CountsAsTap();
        return turning;
    }

    /// <summary>Adds the component that moves the ship when the wheel is tapped.</summary>
    private static CorvelleSecondPirateShipFloating AddFlight(this Piece ship, ActionSpriteAnimator wheel, Switch aloft)
    {
        ship.AddSoundPlayer(Sounds.PirateBay.Flying);
        CorvelleSecondPirateShipFloating flight = ship.Add<CorvelleSecondPirateShipFloating>();
        flight.wheel = wheel.GetComponentAbove<Clickable>()!;
        flight.wheelAnimator = wheel;

        // The wheel turns whenever the ship begins to go up or down. The ship's state then tells which of them.
        ActionConditions upOrDown = ship.Add<ActionConditions>();
        NumberQuestion<int> state = When.Member((CorvelleSecondPirateShipFloating it) => it.shipState).OfSource;
        upOrDown.If(state.Is((int)ShipStates.goingUp), aloft.State.Execute);
        upOrDown.If(state.Is((int)ShipStates.goingDown), aloft.State.Revert);
        ship.When(wheel.animationExecute).Does(upOrDown.Execute);
        ship.AfterLoad().TurnsOff(aloft);
        return flight;
    }
}
