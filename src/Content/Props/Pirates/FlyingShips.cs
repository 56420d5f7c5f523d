using static Content.Pictures.PirateBay;
using ShipStates = Framework.Custom.CorvelleSecondPirateShipFloating.ShipStates;

namespace Content.Pirates;

/// <summary>
/// A pirate ship with wings. A tap on its wheel lifts it off, and it sails through the clouds to the other end of its way. The ship itself
/// stays where it is on the screen: the sea moves past it.
/// </summary>
/// <param name="Deck">What people walk on.</param>
/// <param name="Aloft">On while the ship is in the air.</param>
/// <param name="NearSea">
/// Holds what stands or floats in the water right beside the ship. When the ship lifts off, all of it sinks out of sight.
/// </param>
public sealed record FlyingShip(Surface Deck, Switch Aloft, Piece NearSea)
{
    /// <summary>
    /// Lets things stay below when the ship lifts off, with all that is on them. A place that calls this needs
    /// <see cref="FlyingShips.ViewBelow"/> among its <see cref="Place.FurtherViews"/>.
    /// </summary>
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

    // The names by which the ship and what is beside it in the water are found at each visit.
    private const string SHIP = "Flying ship";
    private const string NEAR_SEA = "Near sea";

    // Pixels, from the middle of the ship's waterline.
    private const float MAST_Y = -184;
    private const float SAIL_Y = -618;
    private const float CABIN_X = -500;
    private const float CABIN_Y = -186;

    private const float CLIMB_HEIGHT = 220; // pixels by which the sea behind the ship sinks
    private const float SINKING_DEPTH = 2 * CLIMB_HEIGHT; // pixels by which CorvelleSecondPirateShipFloating lowers what is near the ship

    // Where things near the ship still count as reachable, in pixels.
    private const float MARGIN_ASIDE = 100; // beyond either end of the place
    private const float MARGIN_BELOW = CLIMB_HEIGHT; // below the sunken lower edge of the place

    private const float WHEEL_FRAME_SECONDS = 0.12f;
    private const float SAIL_FRAME_SECONDS = 0.35f;
    private const float WING_FRAME_SECONDS = 0.3f;

    /// <summary>Tells the ship at each visit what sinks when it lifts off. The game finds this field by itself.</summary>
    private static readonly Fitting _sinking = new(NEAR_SEA, props =>
        props.Find<CorvelleSecondPirateShipFloating>(SHIP).SinkWithSea(props.Find<Transform>(NEAR_SEA)));

    /// <summary>Adds the ship at the right end of its way. The position is the middle of its waterline.</summary>
    /// <param name="sea">Everything in the distance, which moves past while the ship flies.</param>
    /// <param name="voyage">How far the ship sails, in pixels.</param>
    /// <param name="wayOff">Leads off the ship. It is shown only while the ship lies at the right end.</param>
    public static FlyingShip AddFlyingShip(this Stage room, Piece sea, float voyage, Piece wayOff, float x, float y)
    {
        // What stands lower is drawn in front: first the ship, then the people on its deck, the wing, and the wheel.
        float shipDepth = y - DECK_HEIGHT;
        float deckY = shipDepth + 2;
        float wingDepth = shipDepth + 4;
        float wheelY = shipDepth + 6;

        Piece ship = room.AddFurniture(SHIP, x, y).DrawnAsIfAtY(shipDepth).FindableAs(SHIP);
        ship.Put(ShipMast, 0, MAST_Y);
        Piece sail = ship.Put(ShipSail1, 0, SAIL_Y);
        Piece flappingSail = ship.Put(ShipSail1, 0, SAIL_Y);
        sail.WobblesWhenPressed(Sounds.Tap.Cushion);
        ship.AddHull();
        Surface deck = room.AddDeck(x, deckY);

        Piece side = room.AddFurniture("Wing", x - 120, y - 60).DrawnAsIfAtY(wingDepth);
        Piece wing = side.Put(ShipWing1).Scaled(0.92f);
        Piece beatingWing = side.Put(ShipWing1).Scaled(0.92f);
        side.WobblesWhenPressed(Sounds.Animal.Wings);

        // An animation may stop at any of its pictures. So in the water, the ship shows another sail and another wing, which have only one
        // picture.
        Switch aloft = ship.AddSwitch().Hides(sail).Hides(wing).Shows(flappingSail).Shows(beatingWing)
            .Animates(flappingSail, SAIL_FRAME_SECONDS, ShipSail1, ShipSail2)
            .Animates(beatingWing, WING_FRAME_SECONDS, ShipWing1, ShipWing2);
        ActionSpriteAnimator wheel = room.AddWheel(x - 264, wheelY);
        CorvelleSecondPirateShipFloating flight = ship.AddFlight(wheel, aloft);
        flight.roomNavigator = wayOff.GameObject;
        flight.MovesSea(sea, voyage);

        // SinkWithSea moves this piece to the local y 0 at each visit. So it has to begin there, which is the lower edge of the place.
        Piece nearSea = room.AddPivot(NEAR_SEA, 0, Board.HEIGHT).FindableAs(NEAR_SEA);
        return new FlyingShip(deck, aloft, nearSea);
    }

    /// <summary>
    /// Returns the area below a place, for its <see cref="Place.FurtherViews"/>. What the ship <see cref="FlyingShip.LeavesBelow"/> sinks
    /// into that area, and still counts as reachable there.
    /// </summary>
    public static Rect ViewBelow(Place place) =>
        Rect.FromCorners(
            place.Point(-MARGIN_ASIDE, Board.HEIGHT + SINKING_DEPTH + MARGIN_BELOW),
            place.Point(place.Width + MARGIN_ASIDE, Board.HEIGHT));

    /// <summary>Adds the pictures of the ship at rest, for a ship that is seen from afar.</summary>
    public static void AddPicturesOfShip(this Piece ship)
    {
        ship.Put(ShipMast, 0, MAST_Y);
        ship.Put(ShipSail1, 0, SAIL_Y);
        ship.Put(ShipRail);
        ship.Put(Pictures.PirateBay.ShipCabin, CABIN_X, CABIN_Y);
        ship.Put(ShipHull);
    }

    private static void AddHull(this Piece ship)
    {
        ship.Layers(ShipRail).Put(Pictures.PirateBay.ShipCabin, CABIN_X, CABIN_Y).WobblesWhenPressed(Sounds.Door.Knock);
        ship.AddGroup("Cabin", CABIN_X, CABIN_Y).SnowCovers(ShipCabinSnow).LitAtNight(ShipCabinLights);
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

    /// <returns>The component that turns the wheel.</returns>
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

        // The ship raises no event when it begins to go up or down, but its wheel turns then. Its state tells which of the two it is.
        ActionConditions upOrDown = ship.Add<ActionConditions>();
        NumberQuestion<int> state = When.Member((CorvelleSecondPirateShipFloating it) => it.shipState).OfSource;
        upOrDown.If(state.Is((int)ShipStates.goingUp), aloft.State.Execute);
        upOrDown.If(state.Is((int)ShipStates.goingDown), aloft.State.Revert);
        ship.When(wheel.animationExecute).Does(upOrDown.Execute);
        ship.AfterLoad().TurnsOff(aloft); // the component puts the ship back into the water at each visit
        return flight;
    }

    /// <summary>
    /// Sets how the sea moves, since the ship stays where it is on the screen. The sea sinks when the ship climbs, and goes to the right
    /// when the ship sails to the left.
    /// </summary>
    /// <param name="voyage">How far the ship sails, in pixels.</param>
    private static void MovesSea(this CorvelleSecondPirateShipFloating flight, Piece sea, float voyage)
    {
        flight.background = sea.Transform;
        flight.upFloat = Board.Units(-CLIMB_HEIGHT);
        flight.downFloat = sea.Transform.LocalY;
        flight.maxRight = sea.Transform.LocalX;
        flight.maxLeft = flight.maxRight + Board.Units(voyage);
        flight.goingLeft = true; // the ship begins at the right end
    }
}
