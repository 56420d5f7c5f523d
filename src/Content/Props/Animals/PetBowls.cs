using static Content.Pictures.Kitchen;

namespace Content.Animals;

/// <summary>A bowl that pulls a face at whatever is held over it, and takes bones, food and drinks.</summary>
public static class PetBowls
{
    private const string BONE = "Bone";

    private static readonly Asset<SocketTag> _dogFood = SocketTagValues.DefineTag("DOG_FOOD");

    public static readonly ToyKind Bone = new(Icons.Bone, Stuff.Wood, 42) { Name = BONE, Powers = toy => toy.Tagged(_dogFood).Fetched() };

    public static void AddPetBowl(this Stage room, float x, float y)
    {
        Piece bowl = room.Stand("Pet bowl", x, y, shadow: 70).Layers(PetBowlBack);
        bowl.TakesDrinks(-51, width: 82, emptied: bowl.Tapped());
        Holder inside = bowl.Container(0, -40, width: 100, reach: 80).Taking(_dogFood, SocketTagValues.CONSUME_FOOD).Capacity(3);
        Piece calm = bowl.Layers(PetBowlFront).Put(PetBowlFaceCalm);
        bowl.Answers(Sounds.Animal.Puppy);
        inside.Given.Sounds(Sounds.Food.Munch[1]).Puffs(Puff.Hearts).Hops(bowl, height: 20);

        ActionConditions taste = inside.Add<ActionConditions>();
        ZoneActionTransmiter relay = inside.Add<ZoneActionTransmiter>();
        relay.ignoreAfterRemovedFromSocket = false;
        relay.OnZoneEnter.Wire(taste.Execute);
        relay.OnZoneExit.Wire(taste.Revert).WireCall(() => taste.SetNullComponentTarget(taste)); // a person has another file

        Answer(When.Name.Is(BONE) | When.FoodBurned.No, PetBowlFaceHappy, Sounds.Animal.Dog);
        Answer(When.FoodBurned.Yes, PetBowlFaceYuck, Sounds.Body.Toot);
        Answer(When.IsCharacter.Yes, PetBowlFaceLaughing, Sounds.Voice.Baby.Giggle);
        Answer(When.IsCharacter.No & When.Name.IsNot(BONE) & When.IsFoodItem.No, PetBowlFacePuzzled, Sounds.Voice.Boy.Wonder);

        void Answer(RawConditions.Block visitor, Picture face, SoundAsset sound)
        {
            Switch pulled = bowl.Switch().Shows(bowl.Put(face)).Hides(calm);
            pulled.TurnedOn.Sounds(sound).Wobbles();
            ActionConditions.Module answer = taste.AddCase(visitor);
            answer.executeEvents.Wire(pulled.State.Execute);
            answer.revertEvents.Wire(pulled.State.Revert);
        }
    }
}
