using Framework.Extensions.Pets;

namespace Content.Animals;

/// <summary>The pictures of a pet's face, which blinks and chews. A rabbit can also look angry.</summary>
internal sealed class PetFace
{
    private const float CHEWING_SCALE = 0.3f; // how far the mouth of a pet moves, as a share of the way for which the movement was made

    private readonly Species _species;
    private readonly Piece _eyes;
    private readonly Piece? _eyebrows; // only a rabbit has some
    private readonly Piece _leftEyelid;
    private readonly Piece _rightEyelid;

    /// <summary>Adds the pictures to a head, from back to front.</summary>
    public PetFace(Piece head, Species species)
    {
        _species = species;
        head.Put(species.PictureOf("head"));
        _eyes = head.Put(species.PictureOf("eyes"));
        if (species == Species.Rabbit) _eyebrows = head.Put(species.PictureOf("eyebrows"));

        // The movement for chewing is too wide for a pet. As the jaw is scaled down, the mouth in it moves less. The mouth itself is scaled
        // up again, and keeps its size.
        Piece jaw = head.AddPivot("Jaw").Scaled(CHEWING_SCALE);
        Mouth = jaw.AddPivot("Mouth").Scaled(1 / CHEWING_SCALE);

        // The pictures in a pivot are sorted among those of the head. Both mouths belong in front of all that the head has so far.
        int orderOfMouth = head.Transform.ChildCount;
        ClosedMouth = Mouth.Put(species.PictureOf("mouth"));
        ClosedMouth.Renderer.SortingOrder = orderOfMouth;
        OpenMouth = Mouth.Put(species.PictureOf("mouth-open")).Hidden();
        OpenMouth.Renderer.SortingOrder = orderOfMouth;

        _leftEyelid = head.Put(species.PictureOf("eyelid-left")).Hidden();
        _rightEyelid = head.Put(species.PictureOf("eyelid-right")).Hidden();
    }

    /// <summary>Moves when the pet chews, with both pictures of the mouth.</summary>
    public Piece Mouth { get; }

    public Piece ClosedMouth { get; }

    public Piece OpenMouth { get; }

    /// <summary>Tells the pet's component which of these objects are which parts of its face.</summary>
    public void FitTo(DefaultPet pet)
    {
        pet.leftEyelid = _leftEyelid.GameObject;
        pet.rightEyelid = _rightEyelid.GameObject;
        pet.mouth = Mouth.GameObject;
        if (pet is not PetRabbit rabbit) return;

        rabbit.eyesRenderer = _eyes.Renderer;
        rabbit.eyeborwsRenderer = _eyebrows!.Renderer;
        rabbit.defaultEyesSprite = _species.PictureOf("eyes");
        rabbit.angryEyesSprite = _species.PictureOf("eyes-angry");
        rabbit.defaultEyebrowSprite = _species.PictureOf("eyebrows");
        rabbit.angryEyebrowSprite = _species.PictureOf("eyebrows-angry");
        rabbit.defaultMouthSprite = _species.PictureOf("mouth");
        rabbit.angryMouthSprite = _species.PictureOf("mouth-angry");
    }
}
