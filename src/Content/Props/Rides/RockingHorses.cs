using static Content.Pictures.Bedroom;

namespace Content.Rides;

/// <summary>
/// A rocking horse. It rocks for a while when somebody is put on it. A touch on its head makes it rock again, and one on its tail stops it.
/// </summary>
public static class RockingHorses
{
    // The saved names by which the component finds its parts at each visit.
    private const string HORSE = "Rocking horse";
    private const string ROCKING = "Rocking horse/Rocking";
    private const string HEAD = "Rocking horse/Head";
    private const string TAIL = "Rocking horse/Tail";

    private const float TURNING_POINT_HEIGHT = 170; // pixels above the floor: near the middle of the circle on which the rockers roll
    private const float ROCKING_SECONDS = 6;
    private const float SWING_SECONDS = 0.7f; // to one side

    private static readonly Fitting _rocking = Fitting.AtEachVisit<CorvelleFirstHorse>(HORSE, (horse, props) =>
    {
        horse.objectToMove = props.Find<Transform>(ROCKING);
        horse.sound = Sounds.Playground.Swinging;
        horse.startButton = props.Find<Clickable>(HEAD);
        horse.stopButton = props.Find<Clickable>(TAIL);
        horse.secondsToAnimate = ROCKING_SECONDS;
        horse.movementSpeed = SWING_SECONDS;
        horse.easeType = Ease.InOutSine;
    });

    /// <summary>Adds the horse by the middle of its foot.</summary>
    /// <returns>The saddle.</returns>
    public static Holder AddRockingHorse(this Stage room, float x, float y)
    {
        Piece stand = room.AddFurniture(HORSE, x, y, shadowRadius: 100).FindableAs(HORSE);
        Piece rocking = stand.AddGroup("Rocking", 0, -TURNING_POINT_HEIGHT).FindableAs(ROCKING);
        Piece horse = rocking.AddGroup("Horse", 0, TURNING_POINT_HEIGHT);
        Piece body = horse.AddGroup("Body").Layers(RockingHorseRocker, RockingHorseHorse);
        Piece head = body.AddGroup("Head").FindableAs(HEAD).TouchArea(-62, -96, width: 100, height: 190);
        head.Pulled().Wobbles(body).Sounds(Sounds.Animal.Horse);
        Piece tail = body.AddGroup("Tail").FindableAs(TAIL).TouchArea(80, -60, width: 80, height: 120);
        tail.Pulled().Wobbles(body).Sounds(Sounds.Tap.Wood);
        return horse.AddSeat(18, -112);
    }
}
