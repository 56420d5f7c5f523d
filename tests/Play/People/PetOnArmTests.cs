using Content;
using Content.Animals;
using Content.Cooking;
using Framework.Extensions;
using Framework.Extensions.Pets;

namespace Play;

/// <summary>
/// Tests who gets food and drinks if two mouths are close together, such as those of a pet and of the person who carries it.
/// </summary>
public class PetOnArmTests : PeopleTest
{
    private Transform? _eatingMouth; // the one that eats the cookie of HoldCookie

    [Fact]
    public void A_snake_that_hangs_from_a_hand_eats_and_is_taken_away_by_its_face()
    {
        Draggable snake = AddToy(() => Pets.NewPet(Species.Snake));
        Person("Zuri").socketData.handLeft!.HoldMe(snake.GameObject);
        WaitSeconds(0.5f);
        Transform mouth = snake.GetRequiredComponent<PetBase>().MouthSocket!.Transform;

        Assert.Same(snake, ManagerRunner.Find<InputManager>()!.GetObjectAtPosition(mouth.PositionXY));
        HoldCookie(mouth.PositionXY);
        Assert.Same(mouth, _eatingMouth);
    }

    [Fact]
    public void Who_has_a_pet_on_their_arm_eats_what_is_nearer_to_their_own_mouth_or_what_it_leaves_as_it_dozes_off()
    {
        CharacterController ollie = Person("Ollie");
        PetBase rabbit = GiveRabbitTo(ollie);
        WaitSeconds(0.5f);
        Socket olliesMouth = ollie.socketData.mouth!;
        Socket rabbitsMouth = rabbit.MouthSocket!;

        Finger finger = HoldCookie(olliesMouth.Transform.PositionXY);
        Assert.Same(olliesMouth.Transform, _eatingMouth);

        Vector2 nearerToRabbit = Vector2.Lerp(olliesMouth.Transform.PositionXY, rabbitsMouth.Transform.PositionXY, 0.6f);
        finger.MoveTo(nearerToRabbit).Rest();
        Assert.Same(rabbitsMouth.Transform, _eatingMouth);

        rabbitsMouth.IsEnabled = false; // the rabbit dozes off
        finger.Rest();
        Assert.Same(olliesMouth.Transform, _eatingMouth);
    }

    /// <param name="isOfHerPet">Whether the second mouth is that of the rabbit on Tess's arm. If not, it is a neighbour's.</param>
    [Theory, InlineData(true), InlineData(false)]
    public void A_finger_that_trembles_between_two_mouths_feeds_one_of_them(bool isOfHerPet)
    {
        CharacterController tess = AddPerson(Cast.Tess);
        Socket first = tess.socketData.mouth!;
        Socket second = isOfHerPet ? GiveRabbitTo(tess).MouthSocket! : AddPerson(Cast.Tess, FREE_FLOOR_X + 50).socketData.mouth!;
        WaitSeconds(0.5f);

        Finger finger = HoldCookie(Vector2.Lerp(first.Transform.PositionXY, second.Transform.PositionXY, 0.5f));
        Tremble(finger, frames: 60); // long enough to eat the cookie

        Assert.True(Toy("cookie").IsRespawning); // it is eaten
    }

    [Fact]
    public void A_drink_that_passes_a_pet_on_the_way_to_its_holders_mouth_goes_to_the_holder()
    {
        CharacterController ollie = Person("Ollie");
        PetBase rabbit = GiveRabbitTo(ollie);
        Draggable milk = AddToy(() => Content.Toy.FromPicture(Icons.BabyBottle, Stuff.Plastic, height: 50).Holds(Drinks.Milk));
        WaitSeconds(0.5f);
        Sprite? mood = MouthOf(ollie);

        Vector2 rabbitsMouth = rabbit.MouthSocket!.Transform.PositionXY;
        Finger finger = Hold(milk, rabbitsMouth);
        Assert.Equal(mood, MouthOf(ollie));
        Vector2 fromRabbitToOllie = ollie.socketData.mouth!.Transform.PositionXY - rabbitsMouth;
        finger.MoveTo(finger.WorldPoint + fromRabbitToOllie).Rest();
        Assert.NotEqual(mood, MouthOf(ollie)); // he drinks

        static Sprite? MouthOf(CharacterController person) => person.FindOwn<CharacterFace>()!.visualData.mouthInner!.Sprite;
    }

    /// <summary>Moves a finger to and fro by 4 pixels, as the hands of small children do.</summary>
    private static void Tremble(Finger finger, int frames)
    {
        const int FRAMES_TO_AND_FRO = 6;
        Vector2 middle = finger.WorldPoint;
        for (int frame = 0; frame < frames; frame++)
        {
            bool isRight = frame % FRAMES_TO_AND_FRO < FRAMES_TO_AND_FRO / 2;
            finger.MoveTo(middle + new Vector2(isRight ? 0.04f : -0.04f, 0));
        }
    }

    private PetBase GiveRabbitTo(CharacterController person)
    {
        PetBase rabbit = AddToy(() => Pets.NewPet(Species.Rabbit)).GetRequiredComponent<PetBase>();
        person.socketData.handLeft!.HoldMe(rabbit.GameObject);
        return rabbit;
    }

    /// <summary>Holds a new cookie at a point, and keeps track of the mouth that eats it.</summary>
    private Finger HoldCookie(Vector2 point)
    {
        FoodItem cookie = AddToy(() => Content.Toy.NewFood(Icons.Cookie, height: 40)).GetRequiredComponent<FoodItem>();
        cookie.OnSendConsumingTarget += mouth => _eatingMouth = mouth;
        return Hold(cookie.Owner!, point);
    }
}
