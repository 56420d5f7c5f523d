using Content;

namespace Play;

/// <summary>Tests the sea in the harbour, on which things and people float, and what is seen or arrives beside it.</summary>
public class HarbourSeaTests() : PlaceTest(Harbour.Definition)
{
    [Theory, InlineData("Fish seller"), InlineData("Castle builder")]
    public void Whoever_comes_back_from_the_ship_lands_on_the_pier_and_not_in_the_sea(string name)
    {
        Carry(Toy(name), to: ShipDeck.Definition);
        Carry(Toy(name), to: Harbour.Definition);

        Assert.Contains("Ship's landing", Person(name).Transform.Path);
    }

    [Fact]
    public void What_a_trembling_finger_lifts_off_the_sea_floats_there_again()
    {
        Draggable ball = Part<Draggable>("Sea/beach-ball");
        Finger finger = Press(ball);
        finger.MoveTo(finger.WorldPoint + new Vector2(0, 0.15f)).Rest().Up(); // lifts the ball only a little
        WaitSeconds(1);
        Transform surface = ball.Transform.Parent!;
        Assert.Equal("Sea", surface.Parent!.Name);
    }

    [Fact]
    public void The_hour_and_the_weather_are_seen_through_the_gate_to_the_street()
    {
        const int SIZE = 100; // pixels
        const int BYTES_PER_ROW = SIZE * 4;
        const int BYTES_OF_SKY = 20 * BYTES_PER_ROW; // the picture begins with its upper rows
        var pixels = new byte[SIZE * BYTES_PER_ROW];
        Pictures.Harbour.StreetGateView.Pixels.Paint(pixels, SIZE, SIZE);
        Assert.All(pixels[..BYTES_OF_SKY], channel => Assert.Equal(0, channel)); // transparent: the real sky is behind the picture
    }

    [Fact]
    public void A_hundred_things_float_on_after_a_restart_and_none_sinks_out_of_reach()
    {
        ThrowThingsIntoSea(count: 100);
        WaitSeconds(3);
        Restart();

        List<Draggable> floating = All<Draggable>().FindAll(thing => thing.Name.StartsWith("Thing "));
        Assert.Equal(100, floating.Count);
        List<float> heights = [.. floating.Select(thing => thing.Transform.Y)];
        WaitSeconds(0.7f);
        foreach ((Draggable thing, float heightBefore) in floating.Zip(heights))
            Assert.True(MathF.Abs(thing.Transform.Y - heightBefore) >= 0.005f, $"{thing.Name} doesn't bob.");

        // Takes away what a finger can reach, until nothing is left. What lay behind those things can be reached next.
        while (floating.Count > 0)
        {
            List<Draggable> reached = floating.FindAll(thing => Reach.FindTouchableSpot(thing) is not null);
            Assert.True(reached.Count > 0, $"No finger gets {string.Join(", ", floating.Select(Reach.NameOf))}.");
            reached.ForEach(thing => Object.DestroyNow(thing.GameObject));
            floating = [.. floating.Except(reached)];
        }
    }

    /// <summary>Lets things of different sizes fall into all parts of the sea. They are named "Thing 0", "Thing 1" and so on.</summary>
    private void ThrowThingsIntoSea(int count)
    {
        Picture[] looks = [Icons.Drum, Icons.Anchor, Icons.Chair, Icons.Basket, Icons.GemStone];
        List<Draggable> thrown = Authoring.Build(() => Enumerable.Range(0, count).Select(i =>
        {
            int height = 40 + 15 * (i % 9); // pixels
            Toy thing = Content.Toy.FromPicture(looks[i % looks.Length], Stuff.Wood, height).Named($"Thing {i}");
            thing.Transform.SetParent(Part<Transform>("Ground/Floor"));
            thing.Transform.PositionXY = Here.Place.Point(1900 + 31 * i, 500 + 43 * (i % 6));
            return thing.Draggable;
        }).ToList());
        Tick();
        thrown.ForEach(thing => thing.BeginFall());
    }
}
