using static Content.Pictures.Bedroom;

namespace Content.Rides;

/// <summary>
/// A rocking horse. It rocks for a while when somebody is put on it. A touch on its head makes it rock again, and one on its tail stops it.
/// </summary>
public static class RockingHorses
{
    // The names by which the horse finds its parts.
    private const string HORSE = "Rocking horse";
    private const string ROCKING = "Rocking horse/Rocking";
    private const string HEAD = "Rocking horse/Head";
    private const string TAIL = "Rocking horse/Tail";

    private const float PIVOT_HEIGHT = 170; // pixels above the floor: near the middle of the circle on which the rockers roll

    private static readonly Fitting _rocking = Fitting.AtEachVisit<CorvelleFirstHorse>(HORSE, (horse, props) =>
    {
        horse.objectToMove = props.Find<Transform>(ROCKING);
        horse.sound = Sounds.Playground.Swinging;
        horse.startButton = props.Find<Clickable>(HEAD);
        horse.stopButton = props.Find<Clickable>(TAIL);
        horse.secondsToAnimate = 6;
        horse.movementSpeed = 0.7f; // seconds for one swing
        horse.easeType = Ease.InOutSine;
    });

    /// <returns>The saddle.</returns>
    public static Holder AddRockingHorse(this Stage room, float x, float y)
    {
        Piece stand = room.AddFurniture(HORSE, x, y, shadowRadius: 100).FindableAs(HORSE);
        Piece horse = stand.AddGroup("Rocking", 0, -PIVOT_HEIGHT).FindableAs(ROCKING).AddGroup("Horse", 0, PIVOT_HEIGHT);
        Piece body = horse.AddGroup("Body").Layers(RockingHorseRocker, RockingHorseHorse);
        body.AddGroup("Head").FindableAs(HEAD).TouchArea(-62, -96, width: 100, height: 190).Pulled().Wobbles(body)
            .Sounds(Sounds.Animal.Horse);
        body.AddGroup("Tail").FindableAs(TAIL).TouchArea(80, -60, width: 80, height: 120).Pulled().Wobbles(body).Sounds(Sounds.Tap.Wood);
        return horse.AddSeat(18, -112);
    }
}
