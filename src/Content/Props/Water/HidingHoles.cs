using static Content.Pictures.SeaBed;

namespace Content.Water;

/// <summary>A rock with a fish in its hole. It is shy: at the third tap it swims off, and comes back later.</summary>
public static class HidingHoles
{
    private const string FISH = "Hiding fish";
    private const string SWIMMER = "Hiding fish/Out";
    private const float HOLE = -88;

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
        Piece rock = room.Stand("Hiding rock", x, y, shadow: 140).Layers(HidingRockBack);
        Piece hole = rock.Thing("Hole", 0, HOLE);
        hole.Put(HidingFishOpen).FindableAs(FISH).TouchDisc(110).Pressed().CountsAsTap();

        Piece swimmer = hole.Thing("Out").FindableAs(SWIMMER);
        Piece look = swimmer.Put(SwimmingFish1);
        swimmer.Always().Flickers(look, secondsEach: 0.25f, SwimmingFish1, SwimmingFish2);
        swimmer.AddTours(rock, (-620, 330), (-520, -150), pace: 0.7f, turns: true);
        swimmer.GameObject.GetRequiredComponent<SwimmingFish>().swimOnStart = false;
        swimmer.Hidden();

        rock.AddMouth(0, HOLE, width: 130, height: 120).WithoutPreview().Entered.Wobbles(hole);
        rock.Put(HidingRockFront).TouchArea(0, -24, 250, 48).Answers(Sounds.Water.Bubbles);
        rock.Shelf(-60, 56, -181);
    }
}
