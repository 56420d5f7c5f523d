using Framework.Extensions.Pets;

namespace Content.Animals;

/// <summary>
/// Pets: somebody to take for a walk, put to bed, feed, wash, dress and tickle. <c>room.Pet(Species.Dog, 300, 720)</c>
/// </summary>
public static class Pets
{
    private static readonly Stuff _fur = new(SoundManager.DefaultDropSounds.Custom, Sounds.Pet.Pat, Sounds.Drop.Plush);

    /// <summary>Adds a pet, which looks to the right.</summary>
    /// <param name="wears">About its neck.</param>
    public static Toy Pet(this ToyHolder holder, Species species, float x = 0, float y = 0, Picture? wears = null) =>
        holder.Take(NewPet(species, wears), x, y);

    /// <summary>A collar or a bow, which pets wear about their necks, and all others, too.</summary>
    public static Toy NewNeckwear(Picture picture) =>
        Toy.Loose(picture, Stuff.Cloth).WornRoundTheNeck(width: 64).Tagged(SocketTagValues.PET_NECK);

    /// <summary>A pet in no holder.</summary>
    public static Toy NewPet(Species species, Picture? wears = null)
    {
        PetRig rig = null!;
        var toy = new Toy(species.Name, _fur, look => rig = new PetRig(look, species), () => rig.Root);
        toy.Untagged(SocketTagValues.SANITARY_TRASHCAN)
            .Tagged(SocketTagValues.AREA_PET_SITTING).Tagged(Lying(SocketTagValues.AREA_PET_SLEEPING))
            .Tagged(OnPillow(SocketTagValues.AREA_CHARACTER_SLEEPING), OnPillow(SocketTagValues.AREA_CHARACTER_SLEEPING_BABY));

        if (species == Species.Bird) toy.PerchesOnHeads(toy.Outline.Min.Y);

        Animator animator = toy.Root.Add<Animator>();
        animator.Controller = species;
        toy.Root.Add<PetAnimator>();
        DefaultPet pet = species.AddPet(toy.Root);
        rig.FitTo(pet);
        pet.tapSounds = [.. species.Calls.Clips()];
        pet.sleepAudioClip = species.Snore;
        pet.walkAudioClip = species.Walk;
        pet.runAudioClip = species.Run;
        pet.jumpAudioClip = species.Jump;
        Piece feet = toy.Root.Joint("Feet").MovedTo(toy.Draggable.supportCollider.Offset);
        pet.collisionDetector = feet.Transform;

        AnswersFromItsSeat(toy, pet);
        Eats(rig, pet);
        GetsDirty(toy, rig, pet);
        if (wears is not null) rig.Neck.Take(NewNeckwear(wears));
        return toy.GrippedAt(0, -Board.Pixels(rig.Scruff.Y));
    }

    // There a tap sends it nowhere.
    private static void AnswersFromItsSeat(Toy toy, DefaultPet pet)
    {
        ActionConditions seated = toy.Root.Add<ActionConditions>();
        seated.AddCase(When.InSocket.OfSource.Yes).executeEvents.Wire(pet.PlayTapSound);
        toy.Tapped.Does(seated.Execute);
    }

    private static void Eats(PetRig rig, DefaultPet pet)
    {
        rig.Mouth.WithoutPreview();
        rig.Mouth.Entered.Shows(rig.OpenLips).Hides(rig.Lips).Does(pet.PlayMouthAnimation);
        rig.Mouth.When(rig.Mouth.Socket.draggableExit).Hides(rig.OpenLips).Shows(rig.Lips).Does(pet.StopMouthAnimation);
        rig.Teeth.Received.Does(pet.DisableMouth);
        rig.Teeth.Emptied.Does(pet.EnableMouth);
    }

    private static void GetsDirty(Toy toy, PetRig rig, DefaultPet pet)
    {
        Switch dirt = toy.Dirt();
        dirt.TurnedOn.Does(pet.SetDirty).Wobbles(rig.Root);
        dirt.TurnedOff.Does(pet.SetClean).Wobbles(rig.Root);
        toy.Tickled.Does(pet.PlayJumpTrick, pet.PlayTapSound).Wobbles(rig.Root).PuffsOver(Puff.Hearts);
        if (pet is not PetRabbit rabbit) return;
        pet.GotDirty.Wire(rabbit.SetToAngryVisualState);
        pet.GotClean.Wire(rabbit.SetToDefaultVisualState);
    }

    extension(Toy toy)
    {
        /// <summary>This pet looks to the left.</summary>
        public Toy LookingLeft()
        {
            toy.Look.Mirrored();
            return toy;
        }

        /// <summary>A pet carries it in its mouth.</summary>
        public Toy Fetched(float scale = 1) =>
            toy.Tagged(new SocketHandlerTagData(SocketTagValues.PET_MOUTH_ACCESSROY).With(Effect.Scale, scale, scale));
    }

    // A person's bed begins at the chin, and what lies right of that is under the blanket.
    private static SocketHandlerTagData OnPillow(SocketTag? bed) => Lying(bed).With(Effect.Offset, -0.95f, -0.2f);

    // What lies on a shelf above its bed is not taken for its ears.
    private static SocketHandlerTagData Lying(SocketTag? bed) =>
        new SocketHandlerTagData(bed).With(Effect.ColliderSize, 1.15f, 0.8f).With(Effect.ColliderOffset, 0, 0.4f);
}
