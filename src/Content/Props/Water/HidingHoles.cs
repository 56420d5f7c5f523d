using static Content.Pictures.SeaBed;

namespace Content.Water;

/// <summary>A rock with a shy fish in its hole. At the third tap, the fish swims away, and comes back later.</summary>
public static class HidingHoles
{
    // The names by which the fish finds its parts.
    private const string FISH = "Hiding fish";
    private const string SWIMMER = "Hiding fish/Out";

    private const float HOLE_Y = -88;

    private static readonly Fitting _hiding = Fitting.AtEachVisit<CorvelleFirstHidingFish>(FISH, (fish, props) =>
    {
        fish.openedEyes = HidingFishOpen;
        fish.closedEyes = HidingFishClosed;
        fish.swimmingFish = props.Find<SwimmingFish>(SWIMMER);
        fish.flipX = false;
        fish.blinkSound = Sounds.Water.Drip;
        fish.leavingSound = Sounds.Aquarium.Dart;
    });

    public static void AddHidingFish(this Stage room, float x, float y)
    {
        Piece rock = room.AddFurniture("Hiding rock", x, y, shadowRadius: 140).Layers(HidingRockBack);
        Piece hole = rock.AddGroup("Hole", 0, HOLE_Y);
        hole.Put(HidingFishOpen).FindableAs(FISH).TouchDisc(width: 110).Pressed().CountsAsTap();

        // The same fish while it is away. It is hidden until then.
        Piece swimmer = hole.AddGroup("Out").FindableAs(SWIMMER);
        Piece look = swimmer.Put(SwimmingFish1);
        swimmer.Always().Animates(look, secondsEach: 0.25f, SwimmingFish1, SwimmingFish2);
        swimmer.AddTours(rock, (-620, 330), (-520, -150), pace: 0.7f, turns: true);
        swimmer.GameObject.GetRequiredComponent<SwimmingFish>().swimOnStart = false;
        swimmer.Hidden();

        // The fish in the hole can be fed.
        rock.AddMouth(0, HOLE_Y, width: 130, height: 120).WithoutPreview().HeldOver.Wobbles(hole);
        rock.Put(HidingRockFront).TouchArea(0, -24, width: 250, height: 48).WobblesWhenPressed(Sounds.Water.Bubbles);
        rock.AddShelf(left: -60, right: 56, y: -181);
    }
}
