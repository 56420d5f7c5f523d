using Content;
using Framework.Extensions.Pets;

namespace Play;

/// <summary>Tests the pets of the farm: how they get dirty and clean, sleep, eat, and sit in the places that are made for them.</summary>
public class FarmPetsTests() : PlaceTest(Farm.Definition)
{
    private static PetBase Dog => Part<PetBase>("Dog");

    private static bool IsDogDirty
    {
        get
        {
            PetDirtPositionsByState anyPose = Dog.dirtGameObjects[0]; // all poses show the same spots of dirt
            return anyPose.dirtGameObjects[0].gameObject!.IsActiveInHierarchy;
        }
    }

    [Fact]
    public void A_dog_wallows_in_the_mud_and_gets_clean_in_the_tub_or_with_the_sponge()
    {
        Carry(Toy("Dog"), Part<Socket>("Mud puddle/Pet place"));
        Assert.Equal(StateType.Sitting, Dog.CurrentState);
        Assert.True(IsDogDirty);

        Carry(Toy("Dog"), Part<Socket>("Pet tub/Pet place"));
        Assert.Equal(StateType.Sitting, Dog.CurrentState);
        Assert.False(IsDogDirty);

        Carry(Toy("Dog"), Part<Socket>("Mud puddle/Pet place"));
        Assert.True(IsDogDirty);
        Hold(Toy("Sponge"), Dog.Transform.PositionXY + new Vector2(0, 0.5f)).Up();
        Assert.False(IsDogDirty);
    }

    [Fact]
    public void A_bed_is_carried_with_its_sleeper()
    {
        Carry(Toy("Snake"), Part<Socket>("Kennel/Pet place")); // leaves its bed free for the dog
        Assert.Equal(StateType.Sleeping, Part<PetBase>("Snake").CurrentState);
        Carry(Toy("Dog"), Part<Socket>("Snake's bed/Pet place"));
        Assert.Equal(StateType.Sleeping, Dog.CurrentState);

        Carry(Toy("Snake's bed"), 900, 700);
        Assert.True(Dog.IsChildOf(Toy("Snake's bed")));
        Assert.Equal(StateType.Sleeping, Dog.CurrentState);
    }

    [Fact]
    public void A_pet_eats_and_jumps_when_it_is_tickled()
    {
        Hold(Toy("Dog"), Here.Place.Point(660, 660)).Up(); // out of the dog's bed
        WaitSeconds(1);

        Finger finger = Hold(Toy("Bowl of food"), Dog.MouthSocket!.Transform.PositionXY);
        WaitSeconds(0.3f);
        Assert.True(Part<Transform>("Dog/dog-mouth-open").GameObject.IsActiveInHierarchy);
        WaitSeconds(1.5f);
        finger.Up();
        Assert.False(Toy("Bowl of food").GameObject.IsActiveInHierarchy);
        Assert.False(Part<Transform>("Dog/dog-mouth-open").GameObject.IsActiveInHierarchy);

        Hold(Toy("feather"), Dog.Transform.PositionXY + new Vector2(0, 0.5f));
        Assert.True(Dog.GetComponent<PetAnimator>()!.IsJumpAnimationPlaying);
    }

    [Fact]
    public void All_pets_in_a_place_for_them_may_be_made_to_look_one_way()
    {
        const int TO_THE_LEFT = -1; // the scale of a mirrored picture
        Finger finger = Hold(Toy("Dog"), Here.Place.Point(1000, 500));
        finger.MoveTo(Here.Place.Point(930, 500), frames: 4);
        finger.Up();
        WaitSeconds(1);

        Transform catTree = Part<Transform>("Cat tree");
        Socket lowerPlace = All<Socket>().FindLast(place => place.IsChildOf(catTree) && place.Count == 0)!; // its pets look to the left
        Carry(Toy("Dog"), lowerPlace);
        Assert.Equal(StateType.Sitting, Dog.CurrentState);
        Assert.Equal(TO_THE_LEFT, Dog.Transform.GetChild(0).LocalScale.X);
    }

    [Fact]
    public void In_a_hand_it_dangles()
    {
        Socket hand = Part<Socket>("Kiki/Hand Right Socket");
        hand.TryToRemoveAll(drop: true); // leaves the hand free for the dog
        WaitSeconds(1);
        Carry(Toy("Dog"), hand);
        Assert.Equal(StateType.Dragged, Dog.CurrentState);
    }
}
