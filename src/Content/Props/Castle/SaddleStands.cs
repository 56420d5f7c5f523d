using Content.Animals;
using static Content.Pictures.Stable;

namespace Content.Castle;

/// <summary>A stand for a saddle, which fits onto any horse. It is a horse itself to whoever sits on it.</summary>
public static class SaddleStands
{
    private const string PLACE = "Saddle stand";

    private static readonly Fitting _previewing =
        Fitting.Of<CorvelleThreeSocketCloner>(PLACE, (stand, props) => stand.Socket_1 = props.Find<Socket>(PLACE));

    public static void AddSaddleStand(this Stage room, float x, float y)
    {
        Piece stand = room.Stand(PLACE, x, y, shadow: 56).Layers(SaddleStand).Answers(Sounds.Tap.Wood);
        Holder place = stand.SaddlePlace(0, -100);
        place.Marked(PLACE);
        place.Toy(Horses.RoseSaddle);
        Holder rider = stand.Seat(0, -112, width: 110);
        rider.Given.Sounds(Sounds.Animal.Horse);
        rider.Works(stand.Switch().Rocks(stand, degrees: 7, seconds: 0.45f));
    }
}
