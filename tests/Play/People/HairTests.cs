using Content;
using Content.Beauty;
using Framework.Extensions;

namespace Play;

/// <summary>Tests where a finger gets hold of hair, how hats hide it, and how a razor cuts it.</summary>
public class HairTests : PeopleTest
{
    [Fact]
    public void People_are_taken_by_their_hair_too_but_not_through_what_they_hide_behind()
    {
        Assert.All(FindPointsOnHair("Zuri"), point => Assert.Same(Toy("Zuri"), TouchedAt(point)));

        Enter(SkullIsland.Definition);
        Assert.All(FindPointsOnHair("Hide-and-seeker"), point => Assert.NotSame(Toy("Hide-and-seeker"), TouchedAt(point)));
    }

    [Theory]
    [InlineData(HairStyle.Plaits, true)]
    [InlineData(HairStyle.Pigtails, false)] // their ties are on the head, under the hat
    public void Only_ties_that_hang_below_a_hat_are_seen_with_it(HairStyle style, bool areSeen)
    {
        CharacterController guest = AddPerson(Cast.Mila with { Name = "Guest", Hair = style, Wears = [Clothes.Cap] });
        string tiesPicture = $"hair/{style}-ties".ToLowerInvariant();
        Assert.Equal(areSeen, PicturesShownBy(guest).Contains(tiesPicture));
    }

    [Fact]
    public void A_razor_takes_off_the_beard_and_then_cuts_the_hair()
    {
        CharacterController guest = AddPerson(Cast.Dad with { Name = "Guest", Beard = BeardStyle.Beard });
        List<string> before = PicturesShownBy(guest);
        Draggable razor = AddToy(() => Content.Toy.FromPicture(Icons.Razor, Stuff.LightMetal, height: 50).Shaves(Sounds.House.Vacuum));

        Carry(razor, EyesOf(guest));
        Assert.Equal(["faces/beard", "faces/beard-shine"], PicturesTakenOff().Order());

        Carry(razor, EyesOf(guest));
        Assert.Contains(PicturesTakenOff(), picture => picture.StartsWith("hair/"));

        IEnumerable<string> PicturesTakenOff() => before.Except(PicturesShownBy(guest));
    }

    /// <summary>Returns what a finger gets hold of at a point.</summary>
    private static IInput? TouchedAt(Vector2 point) => ManagerRunner.Find<InputManager>()!.GetObjectAtPosition(point);

    /// <summary>Tries a grid of 19 x 19 points, and returns those on somebody's hair that are outside the person's touch area.</summary>
    private static List<Vector2> FindPointsOnHair(string name)
    {
        const int STEPS = 20; // from one edge of the hair to the other

        Collider2D touchArea = Toy(name).draggableCollider;
        SpriteRenderer hair = Part<SpriteRenderer>($"{name}/Hair/Front");
        List<Vector2> found = [];
        for (int x = 1; x < STEPS; x++)
        {
            for (int y = 1; y < STEPS; y++)
            {
                Vector2 point = hair.Bounds.Min.XY() + hair.Bounds.Size.XY() * new Vector2(x, y) / STEPS;
                if (hair.IsSolidAt(point) && !touchArea.Contains(point)) found.Add(point);
            }
        }
        Assert.NotEmpty(found);
        return found;
    }
}
