using Content;
using Framework.Custom;

namespace Play;

public class HarbourFishingTests() : PlaceTest(Harbour.Definition)
{
    private const float LONGEST_WAIT_FOR_FISH = 50; // seconds

    [Theory, InlineData("Thaddeus/Fishing rod"), InlineData("Rod holder/Inside/Short fishing rod"), InlineData("Kayak/Fishing rod")]
    public void The_first_touch_of_a_rod_brings_up_a_fish_within_a_minute(string rod)
    {
        Tap(Part<Draggable>(rod));
        WaitUntil(() => Part<Socket>($"{rod}/Hook").Count > 0, maxSeconds: LONGEST_WAIT_FOR_FISH);
        WaitSeconds(1.5f);
        Assert.InRange(-Part<Transform>($"{rod}/End").LocalY, 0.5f, 1); // the line is pulled in
    }

    [Fact]
    public void A_kayak_takes_its_angler_to_other_fishing_grounds()
    {
        WaitSeconds(1);
        Talloway15FishMovement school = Part<Talloway15FishMovement>("School");
        school.ToggleMovementForAll(false);
        foreach (Draggable fish in school.GetComponentsBelow<Draggable>()) fish.Transform.X = 20; // too far away to bite soon
        Transform endOfLine = Part<Transform>("Kayak/Fishing rod/End");
        Tap(Part<Draggable>("Kayak/Fishing rod"));
        WaitSeconds(1);
        Assert.InRange(-endOfLine.LocalY, 2, 6); // the line is out

        Carry(Toy("Kayak"), 3500, 560); // 35 units from the left
        Assert.InRange(-endOfLine.LocalY, 0.5f, 1); // the line was pulled in for the trip
        Assert.Equal(35, Toy("Bryony").Transform.X, 1f);
        WaitSeconds(6);
        Assert.InRange(Toy("Kayak").Transform.Y, 1.8f, 2.8f); // the kayak is afloat

        Tap(Part<Draggable>("Kayak/Fishing rod"));
        WaitUntil(() => Part<Socket>("Kayak/Fishing rod/Hook").Count > 0, maxSeconds: LONGEST_WAIT_FOR_FISH);
    }
}
