using Content.Animals;
using static Content.Pictures.Stable;

namespace Content.Castle;

/// <summary>A stand with a saddle, which fits onto any horse. The stand itself rocks like a horse under a rider.</summary>
public static class SaddleStands
{
    // The name by which the saddle's place is found at each visit. Saved places contain it, so it can't be changed.
    private const string PLACE = "Saddle stand";

    // Adds a component that gives the saddle a DraggablePreview while it is on the stand. A child sees no difference: like all toys, the
    // saddle snaps to a horse over which it is held, with or without that.
    // Nothing else reads this field: the game finds it by its type, and runs it at each visit of a place with such a stand.
    private static readonly Fitting _previewing =
        Fitting.AtEachVisit<CorvelleThreeSocketCloner>(PLACE, (stand, props) => stand.Socket_1 = props.Find<Socket>(PLACE));

    /// <summary>Adds the stand with its foot at this position, and the saddle on it.</summary>
    public static void AddSaddleStand(this Stage room, float x, float y)
    {
        Piece stand = room.AddFurniture("Saddle stand", x, y, shadowRadius: 56).Layers(SaddleStand).WobblesWhenPressed(Sounds.Tap.Wood);
        Holder place = stand.AddSaddleSpot(0, -100);
        place.FindableAs(PLACE);
        place.AddToy(Horses.RoseSaddle);
        Holder rider = stand.AddSeat(0, -112, width: 110);
        rider.GivenByFinger.Sounds(Sounds.Animal.Horse);
        rider.TurnsOnWhileFull(stand.AddSwitch().Rocks(stand, degrees: 7, seconds: 0.45f));
    }
}
