using static Content.Pictures.Kitchen;

namespace Content.Animals;

/// <summary>
/// Feeding bowls with a face, and the bones for them. A bowl takes bones, food and drinks. While something is held over it, its face shows
/// what it thinks of that.
/// </summary>
public static class PetBowls
{
    private const string BONE_NAME = "Bone";

    /// <summary>The tag by which a bowl takes bones.</summary>
    private static readonly Asset<SocketTag> _dogFood = SocketTagValues.DefineTag("DOG_FOOD");

    public static readonly ToyKind Bone = new(Icons.Bone, Stuff.Wood, Height: 42)
    {
        Name = BONE_NAME,
        SetUp = toy => toy.FitsInto(_dogFood).Fetched(),
    };

    public static void AddPetBowl(this Stage room, float x, float y)
    {
        Piece bowl = room.AddFurniture("Pet bowl", x, y, shadowRadius: 70).Layers(PetBowlBack);
        bowl.TakesDrinks(y: -51, width: 82, emptied: bowl.Tapped());
        Holder inside = bowl.AddContainer(0, -40, width: 100, reachAbove: 80).TakesOnly(_dogFood, SocketTagValues.CONSUME_FOOD).Capacity(3);
        Piece calmFace = bowl.Layers(PetBowlFront).Put(PetBowlFaceCalm);
        bowl.WobblesWhenPressed(Sounds.Animal.Puppy);
        inside.GivenByFinger.Sounds(Sounds.Food.Munch[1]).Puffs(Puff.Hearts).Hops(bowl, height: 20);

        bowl.AddFaces(calmFace, inside.AddVisitorCheck());
    }

    /// <summary>Adds a face for each kind of visitor. The bowl makes it while such a visitor is held over it.</summary>
    private static void AddFaces(this Piece bowl, Piece calmFace, ActionConditions visitorCheck)
    {
        // Each visitor is of exactly one of these kinds. Both answers about FoodBurned are true only of food.
        RawConditions.Block isTasty = When.Name.Is(BONE_NAME) | When.FoodBurned.No;
        RawConditions.Block isBurnt = When.FoodBurned.Yes;
        RawConditions.Block isPerson = When.IsCharacter.Yes;
        RawConditions.Block isAnythingElse = When.IsCharacter.No & When.Name.IsNot(BONE_NAME) & When.IsFoodItem.No;
        AddFace(isTasty, PetBowlFaceHappy, Sounds.Animal.Dog);
        AddFace(isBurnt, PetBowlFaceYuck, Sounds.Body.Toot);
        AddFace(isPerson, PetBowlFaceLaughing, Sounds.Voice.Baby.Giggle);
        AddFace(isAnythingElse, PetBowlFacePuzzled, Sounds.Voice.Boy.Wonder);

        void AddFace(RawConditions.Block kind, Picture face, SoundAsset sound)
        {
            Switch showing = bowl.AddSwitch().Shows(bowl.Put(face)).Hides(calmFace);
            showing.TurnedOn.Sounds(sound).Wobbles();
            ActionConditions.Module faceCase = visitorCheck.AddCase(kind);
            faceCase.executeEvents.Wire(showing.State.Execute);
            faceCase.revertEvents.Wire(showing.State.Revert);
        }
    }

    /// <summary>Adds conditions that check each visitor that is held over the bowl. They are reverted when it has gone.</summary>
    private static ActionConditions AddVisitorCheck(this Holder inside)
    {
        ActionConditions check = inside.Add<ActionConditions>();
        ZoneActionTransmiter visits = inside.Add<ZoneActionTransmiter>();
        visits.ignoreAfterRemovedFromSocket = false; // what is taken out of the bowl counts as a visitor, too
        visits.OnZoneEnter.Wire(check.Execute);
        visits.OnZoneExit.Wire(check.Revert);

        // Makes the conditions forget the visitor, who is their own target. People are saved in files of their own, and no file may refer
        // to another.
        visits.OnZoneExit.WireCall(() => check.SetNullComponentTarget(check));
        return check;
    }
}
