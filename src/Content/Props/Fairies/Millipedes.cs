using static Content.Pictures.FairyHouse;

namespace Content.Fairies;

/// <summary>
/// A millipede on which two people can ride. Two of its feet are bare. It dances for a while when somebody sits down on it, and for every
/// sock that it gets.
/// </summary>
public static class Millipedes
{
    private const float DANCE_SECONDS = 3.2f;

    // Pixels from the middle of the ground under the millipede.
    private const float BACK_Y = -74;
    private const float BARE_FEET_X = 84; // the middle between the two bare feet

    /// <summary>Adds the millipede, with its feet at height <paramref name="y"/>.</summary>
    public static void AddMillipede(this Stage room, float x, float y)
    {
        Piece millipede = room.AddFurniture("Millipede", x, y, shadowRadius: 150);
        Piece body = millipede.Put(Millipede1);
        Switch dancing = millipede.AddSwitch().Animates(body, secondsEach: 0.2f, Millipede1, Millipede2);
        dancing.TurnsOffAfter(DANCE_SECONDS);
        millipede.Pulled().Wobbles(body).Sounds(Sounds.FairyChest.Patter);
        millipede.AddMouth(131, -84, width: 110, height: 100).WithoutPreview().HeldOver.Wobbles(body); // food over it makes it wobble
        millipede.AddShelf(left: -150, right: 76, BACK_Y);
        millipede.AddRider(-106, dancing);
        millipede.AddRider(10, dancing);

        Piece feet = millipede.AddGroup("Bare feet", BARE_FEET_X, 2);
        Zone reach = Holder.AddZone<Zone>(feet, Board.Box(0, -40, width: 170, height: 150)); // both feet share it
        feet.AddFoot(-24, reach, dancing);
        feet.AddFoot(24, reach, dancing);
    }

    private static void AddRider(this Piece millipede, float x, Switch dancing) =>
        millipede.AddSeat(x, BACK_Y).GivenByFinger.TurnsOn(dancing).Sounds(Sounds.FairyChest.Patter);

    private static void AddFoot(this Piece feet, float x, Zone reach, Switch dancing)
    {
        Holder foot = new Holder(feet.AddGroup("Foot", x), reach, KnittingSpiders.SockTag).HoldsByTheFoot()
            .ReceivesWithSound(Sounds.Handling.Dress);
        foot.GivenByFinger.TurnsOn(dancing).Sounds(Sounds.FairyChest.Patter).Puffs(Puff.Hearts, 40, -110);
    }
}
