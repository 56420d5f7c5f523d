using Content;
using Content.Animals;
using Framework.Extensions;

namespace Play;

public class BirdTests : PropTest
{
    private static Transform Robin => Part<Transform>("Robin");

    [Fact]
    public void Each_flies_to_a_perch_that_is_free_and_lands_before_the_child_has_left()
    {
        Furnish(room => room.AddBirds(room.Perch(200, 300), room.Perch(600, 400), room.Perch(1100, 300)));
        for (int visit = 0; visit < 5; visit++)
        {
            Tap("Robin");
            WaitSeconds(0.2f);
            Assert.True(IsShown("Robin/Body/robin-flying-1"));
            LeaveAndComeBack();

            Assert.Equal(2, All<DataHolderBool>().Count(perch => perch.values[0])); // the taken perches: one for each bird
            Assert.Equal("Perch", Robin.Parent!.Name);
            Assert.NotSame(Robin.Parent, Part<Transform>("Titmouse").Parent);
            Assert.True(IsShown("Robin/Body/robin"));
        }
    }

    [Theory, InlineData("Garden"), InlineData("Roof")]
    public void In_each_place_they_have_a_free_perch(string place)
    {
        Enter(place);
        BirdPlaceToPlace[] birds = [.. All<BirdPlaceToPlace>()];
        Assert.NotEmpty(birds);
        Assert.All(birds, bird => Assert.True(bird.places.Length > birds.Length));
    }

    [Fact]
    public void One_that_finds_no_free_perch_stays_where_it_is()
    {
        Furnish(room => room.AddBirds(room.Perch(200, 300), room.Perch(600, 400)));
        AssertStaysAfterTap(); // the other bird sits on the second perch

        BirdPlaceToPlace flight = Part<BirdPlaceToPlace>("Robin's flight");
        flight.multipleBirds = false;
        flight.places = flight.places[..1]; // the only perch is its own
        AssertStaysAfterTap();

        void AssertStaysAfterTap()
        {
            Tap("Robin");
            WaitSeconds(1);
            AssertNear(Board.Point(200, 300), Robin.PositionXY, within: 0.01f);
        }
    }
}
