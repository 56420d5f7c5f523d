using Content;
using Content.Animals;
using Content.Toys;
using Framework.Extensions;

namespace Play;

/// <summary>Tests that birds, real ones and toys, sit on people's heads, but never push a hat off.</summary>
public class PerchingTests : PeopleTest
{
    public static TheoryData<string, Func<Toy>> Birds => new()
    {
        { "cuddly parrot", () => CuddlyToys.Parrot.New() },
        { "sitting parrot", () => SittingAnimals.New("Parrot", Sounds.PirateBay.Parrot, size: 0.8f, Pictures.PirateBay.ParrotTeal1) },
        { "pet bird", () => Pets.NewPet(Species.Bird) },
    };

    [Theory, MemberData(nameof(Birds))]
    public void A_bird_sits_on_a_bare_head_and_drives_no_hat_off(string name, Func<Toy> make)
    {
        CharacterController mum = AddPerson(Cast.Mum);
        Socket head = mum.socketData.hat!;
        Draggable bird = AddToy(make);
        Carry(bird, head);
        Assert.True(head.IsHoldingMe(bird.GameObject), $"The {name} is not on the head, but in {bird.Transform.Path}.");

        Carry(bird, FREE_FLOOR_X - 400, 740); // onto the floor, out of Mum's reach
        Draggable hat = AddToy(Clothes.WoollyHat.Make);
        Carry(hat, head);
        Assert.True(head.IsHoldingMe(hat.GameObject));

        Carry(bird, mum.Transform.PositionXY);
        Assert.True(head.IsHoldingMe(hat.GameObject));
        Assert.True(bird.IsChildOf(mum)); // in a hand, beside the shoulder
    }
}
