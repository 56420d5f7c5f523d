using Framework.Extensions.Pets;

namespace Content.Animals;

/// <summary>
/// Makes pets, which a child takes for a walk, puts to bed, feeds, washes, dresses and tickles: <c>room.AddPet(Species.Dog, 300, 720)</c>.
/// </summary>
public static class Pets
{
    // Units from the point of a person's bed to a pet on its pillow.
    private const float PILLOW_X = -0.95f;
    private const float PILLOW_Y = -0.2f;

    // The touch area of a pet in a bed, in units. Its height begins at the pet's foot.
    private const float LYING_WIDTH = 1.15f;
    private const float LYING_HEIGHT = 0.8f;

    private static readonly Stuff _fur = new(SoundManager.DefaultDropSounds.Custom, Sounds.Pet.PatFur, Sounds.Drop.Plush);

    /// <summary>Adds a pet, which looks to the right.</summary>
    /// <param name="wears">The picture of the collar or bow around its neck.</param>
    public static Toy AddPet(this ToyHolder holder, Species species, float x = 0, float y = 0, Picture? wears = null) =>
        holder.AddToy(NewPet(species, wears), x, y);

    /// <summary>Makes a collar or a bow, which pets, people and other animals wear around their necks.</summary>
    public static Toy NewNeckwear(Picture picture) =>
        Toy.FromPicture(picture, Stuff.Cloth).WornRoundTheNeck(width: 64).FitsInto(SocketTagValues.PET_NECK);

    /// <summary>Makes a pet that is nowhere yet.</summary>
    public static Toy NewPet(Species species, Picture? wears = null)
    {
        PetRig rig = null!; // set below, in the function that the constructor of the toy calls
        var toy = new Toy(species.Name, _fur, look => rig = new PetRig(look, species), body: () => rig.Root);
        toy.KeptOutOf(SocketTagValues.SANITARY_TRASHCAN);
        toy.SleepsInBeds();
        if (species == Species.Bird) toy.PerchesOnHeads(toy.Outline.Min.Y);

        DefaultPet pet = toy.BecomesPet(species, rig);
        toy.CallsFromItsSeat(pet);
        rig.Eats(pet);
        toy.GetsDirty(rig, pet);
        if (wears is not null) rig.Neck.AddToy(NewNeckwear(wears));
        return toy.GrippedAt(0, -Board.Pixels(rig.Scruff.Y));
    }

    /// <summary>Adds the component that makes the toy a pet, with the voice and the moves of its species.</summary>
    private static DefaultPet BecomesPet(this Toy toy, Species species, PetRig rig)
    {
        toy.Root.Add<Animator>().Controller = species; // a species is the asset of its animations
        toy.Root.Add<PetAnimator>();
        DefaultPet pet = species.AddComponentTo(toy.Root);
        rig.FitTo(pet);
        pet.tapSounds = [.. species.Calls.Clips()];
        pet.sleepAudioClip = species.Snore;
        pet.walkAudioClip = species.Walk;
        pet.runAudioClip = species.Run;
        pet.jumpAudioClip = species.Jump;
        Piece feet = toy.Root.AddPivot("Feet").MovedTo(toy.Draggable.supportCollider.Offset);
        pet.collisionDetector = feet.Transform;
        return pet;
    }

    /// <summary>Makes a pet call when it is tapped in a seat or a hand. Anywhere else, the pet itself chooses what it does.</summary>
    private static void CallsFromItsSeat(this Toy toy, DefaultPet pet)
    {
        ActionConditions tap = toy.Root.Add<ActionConditions>();
        tap.If(When.InSocket.OfSource.Yes, pet.PlayTapSound);
        toy.Tapped.Does(tap.Execute);
    }

    /// <summary>Makes the pet chew while food is held to its mouth. While it carries a bone, it doesn't eat.</summary>
    private static void Eats(this PetRig rig, DefaultPet pet)
    {
        rig.Mouth.WithoutPreview();
        rig.Mouth.HeldOver.Shows(rig.Face.OpenMouth).Hides(rig.Face.ClosedMouth).Does(pet.PlayMouthAnimation);
        Moment leaves = rig.Mouth.When(rig.Mouth.Socket.draggableExit);
        leaves.Hides(rig.Face.OpenMouth).Shows(rig.Face.ClosedMouth).Does(pet.StopMouthAnimation);
        rig.Teeth.Received.Does(pet.DisableMouth);
        rig.Teeth.ThingLeft.Does(pet.EnableMouth);
    }

    /// <summary>Lets the pet be soiled, washed and tickled. A dirty rabbit looks angry.</summary>
    private static void GetsDirty(this Toy toy, PetRig rig, DefaultPet pet)
    {
        Switch dirt = toy.AddDirtSwitch();
        dirt.TurnedOn.Does(pet.SetDirty).Wobbles(rig.Root);
        dirt.TurnedOff.Does(pet.SetClean).Wobbles(rig.Root);
        toy.Tickled().Does(pet.PlayJumpTrick, pet.PlayTapSound).Wobbles(rig.Root).PuffsFromTop(Puff.Hearts);
        if (pet is not PetRabbit rabbit) return;
        pet.GotDirty.Wire(rabbit.SetToAngryVisualState);
        pet.GotClean.Wire(rabbit.SetToDefaultVisualState);
    }

    /// <summary>Lets a pet sit on what is made for pets, and sleep in its own beds and in those of people.</summary>
    private static void SleepsInBeds(this Toy pet)
    {
        pet.FitsInto(SocketTagValues.AREA_PET_SITTING);
        pet.FitsInto(LyingIn(SocketTagValues.AREA_PET_SLEEPING));
        pet.FitsInto(
            OnPillowOf(SocketTagValues.AREA_CHARACTER_SLEEPING), OnPillowOf(SocketTagValues.AREA_CHARACTER_SLEEPING_BABY));
    }

    /// <summary>
    /// The tag of a person's bed. People lie there with their chins at its point, and under a blanket from there on to the right. So a pet
    /// lies a little to the left, on the pillow.
    /// </summary>
    private static SocketHandlerTagData OnPillowOf(SocketTag? bed) => LyingIn(bed).With(Effect.Offset, PILLOW_X, PILLOW_Y);

    /// <summary>
    /// The tag of a bed. A pet that lies there is touched only in a low area. Otherwise, a finger on a shelf above the bed would find the
    /// pet's ears.
    /// </summary>
    private static SocketHandlerTagData LyingIn(SocketTag? bed) =>
        new SocketHandlerTagData(bed)
            .With(Effect.ColliderSize, LYING_WIDTH, LYING_HEIGHT).With(Effect.ColliderOffset, 0, LYING_HEIGHT / 2);

    extension(Toy toy)
    {
        /// <summary>Makes a pet look to the left.</summary>
        public Toy LookingLeft()
        {
            toy.Look.Mirrored();
            return toy;
        }

        /// <summary>Lets pets carry the toy in their mouths.</summary>
        /// <param name="scale">The toy's size in there, as a share of its size by itself.</param>
        public Toy Fetched(float scale = 1) =>
            toy.FitsInto(new SocketHandlerTagData(SocketTagValues.PET_MOUTH_ACCESSROY).With(Effect.Scale, scale, scale));
    }
}
