using Content;

namespace Play;

public class HarbourSeaTests() : PlaceTest(Harbour.Definition)
{
    [Theory, InlineData("Fish seller"), InlineData("Castle builder")]
    public void Whoever_comes_back_from_the_ship_lands_on_the_pier_and_not_in_the_sea(string name)
    {
        Carry(Toy(name), ShipDeck.Definition);
        Carry(Toy(name), Harbour.Definition);

        Assert.Contains("Ship's landing", Person(name).Transform.Path);
    }

    [Fact]
    public void What_a_trembling_finger_lifts_off_the_sea_floats_there_again()
    {
        Draggable ball = Part<Draggable>("Sea/beach-ball");
        Finger finger = Press(ball);
        finger.MoveTo(finger.WorldPoint + new Vector2(0, 0.15f)).Rest().Up();
        WaitSeconds(1);
        Assert.Equal("Sea", ball.Transform.Parent!.Parent!.Name);
    }

    [Fact]
    public void The_hour_and_the_weather_are_seen_through_the_gate_to_the_street()
    {
        const int SIZE = 100; // pixels
        const int BYTES_PER_ROW = SIZE * 4;
        const int ROWS_OF_SKY = 20;
        var pixels = new byte[SIZE * BYTES_PER_ROW];
        Pictures.Harbour.StreetGateView.Pixels.Paint(pixels, SIZE, SIZE);
        Assert.All(pixels[..(ROWS_OF_SKY * BYTES_PER_ROW)], part => Assert.Equal(0, part)); // transparent, as the real sky is behind
    }

    [Fact]
    public void A_hundred_things_float_on_after_a_restart_and_none_sinks_out_of_reach()
    {
        Picture[] looks = [Icons.Drum, Icons.Anchor, Icons.Chair, Icons.Basket, Icons.GemStone];
        List<Draggable> thrown = Authoring.Build(() => Enumerable.Range(0, 100).Select(i =>
        {
            Toy thing = Content.Toy.FromPicture(looks[i % looks.Length], Stuff.Wood, height: 40 + 15 * (i % 9)).Named($"Thing {i}");
            thing.Transform.SetParent(Part<Transform>("Ground/Floor"));
            thing.Transform.PositionXY = Here.Place.Point(1900 + 31 * i, 500 + 43 * (i % 6));
            return thing.Draggable;
        }).ToList());
        Tick();
        thrown.ForEach(thing => thing.BeginFall());
        WaitSeconds(3);

        Restart();

        List<Draggable> floating = All<Draggable>().FindAll(thing => thing.Name.StartsWith("Thing "));
        Assert.Equal(100, floating.Count);
        List<float> before = [.. floating.Select(thing => thing.Transform.Y)];
        WaitSeconds(0.7f);
        Assert.DoesNotContain(floating.Zip(before), pair => MathF.Abs(pair.First.Transform.Y - pair.Second) < 0.005f); // all bob

        // Takes away what a finger can reach, until nothing is left. What lay behind those things can be reached next.
        while (floating.Count > 0)
        {
            List<Draggable> reached = floating.FindAll(thing => Reach.FindTouchableSpot(thing) is not null);
            Assert.True(reached.Count > 0, $"No finger gets {string.Join(", ", floating.Select(Reach.NameOf))}.");
            reached.ForEach(thing => Object.DestroyNow(thing.GameObject));
            floating = [.. floating.Except(reached)];
        }
    }
}
