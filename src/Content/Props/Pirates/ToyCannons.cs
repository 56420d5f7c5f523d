using static Content.Pictures.ShipDeck;

namespace Content.Pirates;

/// <summary>
/// A toy cannon. It shoots the ball that is put into it, or just smoke. Each shot also sends a little boat on one of the
/// <see cref="BoatTrips"/>.
/// </summary>
public static class ToyCannons
{
    private const float BALL_FLIGHT_SECONDS = 0.4f;

    private static readonly Asset<SocketTag> _ball = SocketTagValues.DefineTag("CANNON");

    /// <summary>Adds the cannon, which fires at a touch.</summary>
    public static void AddToyCannon(this Stage room, float x, float y)
    {
        Piece cannon = room.AddFurniture("Cannon", x, y, shadowRadius: 105);
        Piece barrel = cannon.AddGroup("Barrel", 0, -94).Layers(CannonBarrel).TouchDisc(width: 168, x: 12, y: -20);
        barrel.FindableAs(BoatTrips.CANNON);
        cannon.AddGroup("Carriage").Layers(CannonCarriage).WobblesWhenPressed(Sounds.Tap.Wood);
        cannon.Put(CannonFuse1, -62, -126);
        Piece spark = cannon.Put(CannonFuse2, -62, -126).Glowing();
        Piece smoke = cannon.AddGroup("Smoke", 186, -152);
        Piece cloud = smoke.Put(CannonPuff1);
        Switch shot = cannon.AddMuzzle(98, -102, range: 420);

        Moment fired = barrel.Pressed();
        fired.TurnsOn(shot).Hops(height: 4, sideways: -34).ShowsBriefly(spark, seconds: 0.3f).Sounds(Sounds.ShipDeck.Cannon);
        fired.ShowsBriefly(smoke, seconds: 0.8f).Cycles(cloud, CannonPuff2, CannonPuff3, CannonPuff1);
    }

    /// <summary>Adds a holder for a ball at the end of a cannon's barrel. The position is that of the ball's foot.</summary>
    /// <param name="range">How far to the right the ball flies, in pixels.</param>
    /// <returns>A switch that shoots the ball when it is turned on.</returns>
    internal static Switch AddMuzzle(this Piece cannon, float x, float y, float range)
    {
        const float FLIGHT_HEIGHT = 190; // pixels

        // The holder flies up and to the right with the ball in it. There it drops the ball, and then returns.
        Holder muzzle = cannon.AddSpot(x, y, _ball);
        Socket muzzleSocket = muzzle.Socket;
        Switch shot = cannon.AddSwitch().Moves(muzzle, range, -FLIGHT_HEIGHT, BALL_FLIGHT_SECONDS);
        Moment flightEnds = shot.TurnedOn.After(BALL_FLIGHT_SECONDS);
        flightEnds.Event.WireCall(() => muzzleSocket.TryToRemoveAll(drop: true, supressWarnings: true));
        flightEnds.TurnsOff(shot);
        return shot;
    }

    /// <summary>Makes a toy fit into cannons, which shoot it.</summary>
    public static Toy FitsIntoCannon(this Toy toy) => toy.FitsInto(_ball);
}
