using static Content.Pictures.PirateBay;
using ShipStates = Framework.Custom.CorvelleSecondPirateShipFloating.ShipStates;

namespace Content.Pirates;

/// <summary>A pirate ship with wings. Its wheel lifts it off, and it sails through the clouds to the other end of its way.</summary>
/// <param name="Deck">What people walk on.</param>
/// <param name="Aloft">On for as long as it is in the air.</param>
/// <param name="NearSea">Sinks with the sea.</param>
public sealed record FlyingShip(Surface Deck, Switch Aloft, Piece NearSea)
{
    /// <summary>These stand or float in the sea: they are below while it flies, with all that is on them.</summary>
    public void LeavesBelow(Transform[] things)
    {
        foreach (Transform thing in things) thing.SetParent(NearSea.Transform);
    }
}

/// <inheritdoc cref="FlyingShip"/>
public static class FlyingShips
{
    /// <summary>How far above the waterline one walks, and where that ends on either side of the ship's middle.</summary>
    public const float DECK_HEIGHT = 178;
    public const float STERN_X = -694;
    public const float BOW_X = 512;

    // From there on the deck rises to the figurehead: where each step ends, and how high it is.
    private static readonly (float End, float Height)[] _foredeck = [(560, 14), (600, 27), (640, 44), (676, 64)];

    private const string SHIP = "Flying ship";
    private const string NEAR_SEA = "Near sea";
    // Pixels; what lies so far past an end is in reach.
    private const float CLIMB = 220;
    private const float HALF_SEEN = 100;
    // Seconds for a picture.
    private const float WHEEL_TURNS = 0.12f;
    private const float SAIL_FLAPS = 0.35f;
    private const float WING_BEATS = 0.3f;

    private static readonly Fitting _sinking = new(NEAR_SEA, props =>
        props.Find<CorvelleSecondPirateShipFloating>(SHIP).NearSea = props.Find<Transform>(NEAR_SEA));

    /// <summary>Adds it by the middle of its waterline, at the right end of its way.</summary>
    /// <param name="sea">All that moves past while the ship flies.</param>
    /// <param name="way">How far it sails, in pixels.</param>
    /// <param name="wayOff">Leads off the ship, for as long as it lies at the right end.</param>
    public static FlyingShip AddFlyingShip(this Stage room, Piece sea, float way, Piece wayOff, float x, float y)
    {
        float deck = y - DECK_HEIGHT;
        Piece ship = room.Stand(SHIP, x, y).AtDepth(deck).Marked(SHIP);
        ship.Put(ShipMast, 0, -184);
        Piece sail = ship.Put(ShipSail1, 0, -618);
        Piece flapping = ship.Put(ShipSail1, 0, -618);
        sail.Answers(Sounds.Tap.Cushion);
        ship.Layers(ShipRail).Put(Pictures.PirateBay.ShipCabin, -500, -186).Answers(Sounds.Door.Knock);
        ship.Thing("Cabin", -500, -186).SnowCovers(ShipCabinSnow).LitAtNight(ShipCabinLights);
        ship.Put(ShipHull).Tapped().Sounds(Sounds.Tap.Wood).Puffs(Puff.Drops);
        ship.AtNight().Shows(ship.Light(-442, -296)); // somebody is still up in the cabin
        Piece aboard = room.Stand("On deck", x, deck + 2);
        Surface planks = aboard.Shelf(STERN_X, BOW_X, 0).MadeOf(Grounds.Wood);
        float start = BOW_X;
        foreach ((float end, float height) in _foredeck)
        {
            aboard.Shelf(start, end, -height).MadeOf(Grounds.Wood);
            start = end;
        }

        Piece side = room.Stand("Wing", x - 120, y - 60).AtDepth(deck + 4);
        Piece wing = side.Put(ShipWing1).Scaled(0.92f);
        Piece beating = side.Put(ShipWing1).Scaled(0.92f);
        side.Answers(Sounds.Animal.Wings);
        Switch aloft = ship.Switch().Hides(sail).Hides(wing).Shows(flapping).Shows(beating)
            .Flickers(flapping, SAIL_FLAPS, ShipSail1, ShipSail2).Flickers(beating, WING_BEATS, ShipWing1, ShipWing2);
        CorvelleSecondPirateShipFloating flight = ship.Steered(room.AddWheel(x - 264, deck + 6), aloft);
        flight.background = sea.Transform;
        flight.roomNavigator = wayOff.GameObject;
        flight.upFloat = Board.Units(-CLIMB);
        flight.downFloat = sea.Transform.LocalY;
        flight.maxRight = sea.Transform.LocalX;
        flight.maxLeft = flight.maxRight + Board.Units(way);
        flight.goingLeft = true;
        return new FlyingShip(planks, aloft, room.Joint(NEAR_SEA, 0, Board.HEIGHT).Marked(NEAR_SEA));
    }

    /// <summary>For the place's <see cref="Place.FurtherViews"/>: what it <see cref="FlyingShip.LeavesBelow"/> is not lost.</summary>
    public static Rect ViewBelow(Place place) =>
        Rect.FromCorners(place.Point(-HALF_SEEN, Board.HEIGHT + 3 * CLIMB), place.Point(place.Width + HALF_SEEN, Board.HEIGHT));

    private static ActionSpriteAnimator AddWheel(this Stage room, float x, float y)
    {
        Piece stand = room.Stand("Ship's wheel", x, y).Layers(WheelStand);
        Piece wheel = stand.Thing("Wheel", 0, -108);
        ActionSpriteAnimator turning = wheel.AddFilm(WHEEL_TURNS, Wheel1, Wheel2, Wheel3, Wheel4).Looping();
        wheel.TouchArea(0, 0, 170, 170).Pulled().Wobbles().Sounds(Sounds.Tap.Wood).CountsAsTap();
        return turning;
    }

    // The wheel turns when the ship leaves the water, and again when it goes down.
    private static CorvelleSecondPirateShipFloating Steered(this Piece ship, ActionSpriteAnimator wheel, Switch aloft)
    {
        ship.Player(Sounds.Bay.Flying);
        CorvelleSecondPirateShipFloating flight = ship.Add<CorvelleSecondPirateShipFloating>();
        flight.wheel = wheel.GetComponentAbove<Clickable>()!;
        flight.wheelAnimator = wheel;

        ActionConditions phase = ship.Add<ActionConditions>();
        NumberQuestion<int> state = When.Member((CorvelleSecondPirateShipFloating it) => it.shipState).OfSource;
        phase.AddCase(state.Is((int)ShipStates.goingUp)).executeEvents!.Wire(aloft.State.Execute);
        phase.AddCase(state.Is((int)ShipStates.goingDown)).executeEvents!.Wire(aloft.State.Revert);
        ship.When(wheel.animationExecute).Does(phase.Execute);
        ship.AfterLoad().TurnsOff(aloft);
        return flight;
    }
}
