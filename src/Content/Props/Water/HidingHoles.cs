using static Content.Pictures.SeaBed;

namespace Content.Water;

/// <summary>A rock with a shy fish in its hole. At the third tap, the fish swims away, and comes back later.</summary>
public static class HidingHoles
{
    // The names by which the fish finds its parts.
    private const string FISH_IN_HOLE = "Hiding fish";
    private const string SWIMMING_FISH = "Hiding fish/Out"; // the same fish while it is away

    private const float HOLE_Y = -88; // pixels from the foot of the rock

    // Adds the component that counts the taps and sends the fish away, at each visit. Nothing reads this field, since Fitting finds it by
    // itself.
    private static readonly Fitting _hiding = Fitting.AtEachVisit<CorvelleFirstHidingFish>(FISH_IN_HOLE, (fish, props) =>
    {
        fish.openedEyes = HidingFishOpen;
        fish.closedEyes = HidingFishClosed;
        fish.swimmingFish = props.Find<SwimmingFish>(SWIMMING_FISH);
        fish.flipX = false; // the picture of the swimming fish faces right
        fish.blinkSound = Sounds.Water.Drip;
        fish.leavingSound = Sounds.Aquarium.FishDartsAway;
    });

    public static void AddHidingFish(this Stage room, float x, float y)
    {
        Piece rock = room.AddFurniture("Hiding rock", x, y, shadowRadius: 140).Layers(HidingRockBack);
        Piece hole = rock.AddGroup("Hole", 0, HOLE_Y);
        hole.Put(HidingFishOpen).FindableAs(FISH_IN_HOLE).TouchDisc(width: 110).Pressed().CountsAsTap();

        // The fish that swims about is hidden until the one in the hole leaves.
        Piece swimmer = hole.AddGroup("Out").FindableAs(SWIMMING_FISH);
        Piece look = swimmer.Put(SwimmingFish1);
        swimmer.Always().Animates(look, secondsEach: 0.25f, SwimmingFish1, SwimmingFish2);
        swimmer.AddTours(rock, x: (-620, 330), y: (-520, -150), secondsPerUnit: 0.7f, turns: true);
        swimmer.GameObject.GetRequiredComponent<SwimmingFish>().swimOnStart = false; // the component above starts it
        swimmer.Hidden();

        // The fish in the hole can be fed.
        rock.AddMouth(0, HOLE_Y, width: 130, height: 120).WithoutPreview().HeldOver.Wobbles(hole);
        rock.Put(HidingRockFront).TouchArea(0, -24, width: 250, height: 48).WobblesWhenPressed(Sounds.Water.Bubbles);
        rock.AddShelf(left: -60, right: 56, y: -181);
    }
}
