using Content.Cooking;
using Framework.Actions;
using static Content.Pictures.Kitchen;
using Drop = Framework.Core.SoundManager.DefaultDropSounds;

namespace Content;

/// <summary>Life on the kitchen floor: the dog and its choosy bowl, the mouse, and the baby's drum.</summary>
internal static class KitchenFloor
{
    private const string BONE = "Bone";

    private static readonly Asset<SocketTag> _dogFood = SocketTagValues.DefineTag("DOG_FOOD");

    public static void AddDogsCorner(this Stage room, float x, float y)
    {
        room.Toy(Icons.Dog, Stuff.Plush, x - 140, y, high: 92).Mirrored().Doll().Says(Sounds.Animal.Dog, Sounds.Animal.Puppy)
            .Tapped.Hops().Puffs(Puff.Hearts, 0, -80);
        room.Toy(Icons.Bone, Stuff.Wood, x + 120, y + 8, high: 42).Named(BONE).Tagged(_dogFood);
        room.AddPetBowl(x, y);
    }

    /// <summary>A knock at its hole, and the mouse runs out to look for cheese.</summary>
    public static void AddMouse(this Stage room, float x)
    {
        Piece hole = room.Thing("Mouse hole", x, Board.FLOOR_LINE).Layers(MouseHole);
        Piece mouse = hole.Thing("Mouse", 2, 2);
        mouse.Put(Icons.Mouse).High(28).Mirrored();
        Switch outside = hole.Switch().Moves(mouse, 44, 30, seconds: 0.5f);
        hole.Pressed().Sounds(Sounds.Animal.Mouse).Wobbles(mouse).TurnsOn(outside)
            .After(0.6f).Sounds(Sounds.Food.Munch[0]).Puffs(Puff.Hearts, 50, 0).After(1).TurnsOff(outside);
        room.Food(Icons.CheeseWedge, x + 60, 612, high: 32);
    }

    public static void AddWhatTheBabyFound(this Stage room, float x, float y)
    {
        room.Person(Cast.Bo, x, y).Holds(Toy.Loose(Spoon, Stuff.Wood, high: 84).Turned(180).Hangs().Says(Sounds.Play.Drum));
        Cookware.NewPot("Drum pot").On(room, x + 150, y + 6);
        room.Toy(PotLid, Stuff.LightMetal, x + 300, y + 8).ShadowMoved(0, -4).Hangs().Says(Sounds.Play.Cymbal)
            .Tapped.Swings(degrees: 12);
    }

    // It pulls a face at whatever is held over it, and takes nothing but the bone.
    private static void AddPetBowl(this Stage room, float x, float y)
    {
        Piece bowl = room.Stand("Pet bowl", x, y, shadow: 70).Layers(PetBowlBack);
        Holder inside = bowl.Container(0, -40, width: 100, reach: 80).Taking(_dogFood).For(1);
        Piece calm = bowl.Layers(PetBowlFront).Put(PetBowlFaceCalm);
        bowl.Answers(Sounds.Animal.Puppy);
        inside.Given.Sounds(Sounds.Food.Munch[1]).Puffs(Puff.Hearts).Hops(bowl, height: 20);

        ActionConditions taste = inside.Add<ActionConditions>();
        ZoneActionTransmiter relay = inside.Add<ZoneActionTransmiter>();
        relay.ignoreAfterRemovedFromSocket = false;
        relay.OnZoneEnter.Wire(taste.Execute);
        relay.OnZoneExit.Wire(taste.Revert).WireCall(() => taste.SetNullComponentTarget(taste)); // a person has another file

        NumberQuestion<int> stuff = When.Member((Draggable visitor) => visitor.dropSound);
        Answer(When.Name.Is(BONE), PetBowlFaceHappy, Sounds.Animal.Dog);
        Answer(stuff.Is((int)Drop.Food), PetBowlFaceYuck, Sounds.Body.Toot);
        Answer(When.IsCharacter.Yes, PetBowlFaceLaughing, Sounds.Voice.Baby.Giggle);
        Answer(When.IsCharacter.No & When.Name.IsNot(BONE) & stuff.IsNot((int)Drop.Food), PetBowlFacePuzzled,
            Sounds.Voice.Boy.Wonder);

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
