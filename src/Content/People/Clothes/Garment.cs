namespace Content;

/// <summary>The shape of a garment. It decides what the garment replaces when it is put on, and what the garment is worn over.</summary>
public enum Cut { Shirt, Pants, Dungarees, Dress, MaternityDress, Jacket, Apron, Wings, BabySuit }

/// <summary>
/// Clothes for the body, such as a shirt or a dress. They are on a hanger until somebody puts them on. Then each part of the body shows a
/// picture of its own. The cloth is drawn in white and gets the garment's colour. What has colours of its own, such as buttons, is in a
/// second picture, whose name ends in "-detail".
/// </summary>
public sealed record Garment(string Name, Cut Cut, Color Color) : Wearable(Name)
{
    // The ends of the names of pictures.
    private const string CLOTH = "";
    private const string DETAIL = "-detail";

    private const int CLOTH_CHANNEL = 0; // the index of the garment's only colour, which a dye can change

    // The folder with all pictures. A maternity dress has those of the usual dress, and one for the belly.
    private readonly string _pictures = $"clothes/{(Cut == Cut.MaternityDress ? "dress" : Name)}";

    /// <param name="color">The colour of the cloth, as 0xRRGGBB.</param>
    public Garment(string name, Cut cut, int color) : this(name, cut, Color.Hex(color)) { }

    internal override SocketTag? WornAt => SocketTagValues.CHARACTER_OUTFIT;

    /// <summary>What is seen while nobody wears the garment. If this is null, the garment is on a hanger.</summary>
    public Picture? Folded { get; init; }

    /// <summary>The depth at which the garment is drawn on the torso, and the clothes in whose place it is worn.</summary>
    private (Depth OnTorso, Places Places) Rules => Cut switch
    {
        Cut.Shirt => (Depth.Shirt, Places.Shirt),
        Cut.Pants => (Depth.TrouserTop, Places.Pants),
        Cut.Dungarees => (Depth.OverShirt, Places.Pants),
        Cut.Dress or Cut.MaternityDress => (Depth.Shirt, Places.Shirt | Places.Pants),
        Cut.Jacket or Cut.Apron => (Depth.Jacket, Places.Jacket),
        Cut.Wings => (Depth.Wings, Places.Jacket),
        Cut.BabySuit => (Depth.Shirt, Places.None), // BabyOutfit replaces all other clothes by itself
        _ => throw new InvalidOperationException($"Garment '{Name}' has the cut {Cut}, which has no rules yet. Add them here."),
    };

    private Depth SleeveDepth => Rules.OnTorso == Depth.Jacket ? Depth.JacketSleeve : Depth.ShirtSleeve;

    // A baby's suit has feet, and socks go over these.
    private Depth LegDepth => Cut == Cut.BabySuit ? Depth.LegUnderwear : Depth.TrouserLeg;

    /// <summary>Returns this garment in another colour.</summary>
    public Garment In(int color) => this with { Color = Color.Hex(color) };

    /// <summary>
    /// Returns this garment for trying on in a shop. It hides the clothes that it would otherwise replace. The framework recognises such a
    /// garment by the word "preview" in its name, so that word must stay.
    /// </summary>
    public Garment AsPreview() => this with { Name = $"{Name} preview" };

    public override Toy Make()
    {
        (Toy toy, Piece? dyedCloth) = Toy.WithParts(Name, Stuff.Cloth, AddUnwornPictures);
        toy.HangsOnHooks().FitsInto(WornAt);

        // Clothes that are let go on a face would end up in a hand instead of being put on. A baby's suit may be held: parents carry it.
        if (Cut != Cut.BabySuit) toy.KeptOutOf(Figure.HandTags);

        AddOutfit(toy, dyedCloth);
        return toy;
    }

    /// <summary>Adds the component that shows the garment on a body.</summary>
    /// <param name="dyedCloth">
    /// The cloth on the hanger, which changes its colour when the garment is dyed. Null for a garment without a hanger.
    /// </param>
    private void AddOutfit(Toy toy, Piece? dyedCloth)
    {
        Piece wornPictures = toy.Root.AddPivot("Sprite sets").Hidden(); // copies of them are shown on the wearer
        Outfit outfit = Cut switch
        {
            Cut.BabySuit => toy.Root.Add<BabyOutfit>(),
            Cut.MaternityDress => toy.Root.Add<PregnantOutfit>(),
            _ => toy.Root.Add<Outfit>(),
        };
        outfit.foldedParent = toy.Look.Transform;
        outfit.spriteSetsParent = wornPictures.Transform;
        outfit.folded = dyedCloth is null ? [] : [new() { renderer = dyedCloth.Renderer, channel = CLOTH_CHANNEL }];
        outfit.tintChannels = [Color];
        AddWornPictures(outfit, wornPictures);

        outfit.isShirt = Rules.Places.HasFlag(Places.Shirt);
        outfit.isPants = Rules.Places.HasFlag(Places.Pants);
        outfit.isJacket = Rules.Places.HasFlag(Places.Jacket);

        // The sleeves of a jacket hide those of a shirt. An apron leaves them visible.
        outfit.shirtHasSleeves = outfit.isShirt;
        outfit.jacketHasSleeves = Cut == Cut.Jacket;
    }

    /// <summary>Adds what is seen while nobody wears the garment.</summary>
    /// <returns>The cloth on the hanger, or null for a garment without a hanger.</returns>
    private Piece? AddUnwornPictures(Piece look)
    {
        if (Folded is null) return PutOnHanger(look);
        look.Put(Folded);
        return null;
    }

    /// <summary>
    /// Adds a hanger with the garment. The pivot is at the lower edge: a garment that is taken off appears where the hips are, and so is
    /// never below the floor.
    /// </summary>
    /// <returns>The cloth.</returns>
    private Piece PutOnHanger(Piece look)
    {
        Picture cloth = Pictures.Named($"{_pictures}/hanger");
        Picture hanger = Pictures.Named($"{_pictures}/hanger{DETAIL}");
        float lowerEdge = Board.Pixels(MathF.Min(cloth.DrawnArea.Min.Y, hanger.DrawnArea.Min.Y));
        Piece dyedCloth = look.Put(cloth, 0, lowerEdge).Tinted(Color);
        look.Put(hanger, 0, lowerEdge);
        return dyedCloth;
    }

    private void AddWornPictures(Outfit outfit, Piece parent)
    {
        outfit.torso = AddLayers(parent, "torso", "sitting", Rules.OnTorso);

        // Both arms share the same pictures, and so do both legs: the body mirrors them for its right side.
        OutfitSpriteLayer[] sleeve = AddLayers(parent, "arm", "holding", SleeveDepth);
        outfit.armRight = sleeve;
        outfit.armLeft = sleeve;
        OutfitSpriteLayer[] leg = AddLayers(parent, "leg", "sitting", LegDepth);
        outfit.legRight = leg;
        outfit.legLeft = leg;
        if (outfit is PregnantOutfit maternityDress) AddBelly(maternityDress);
    }

    /// <summary>Adds the belly, which is a layer on the torso that only women show.</summary>
    private void AddBelly(PregnantOutfit dress)
    {
        OutfitSpriteLayer[] torso = dress.torso!;
        Piece cloth = Piece.Wrap(torso[0].renderer!.GameObject); // AddLayers adds the cloth first
        OutfitSpriteLayer[] belly = AddLayers(cloth, "belly", "sitting", Rules.OnTorso);
        dress.torso = [.. torso, .. belly];
        dress.pregnantTransform = belly[0].renderer!.Transform;
    }

    /// <summary>Adds the pictures for one part of the body: the cloth, and its details as a child of the cloth.</summary>
    /// <param name="part">The name of the picture for a straight limb, or for the torso of somebody who stands.</param>
    /// <param name="pose">
    /// The other pose. If there is a picture such as "arm-holding", it is shown in that pose. If not, the picture stays the same.
    /// </param>
    private OutfitSpriteLayer[] AddLayers(Piece parent, string part, string pose, Depth depth)
    {
        string posedPart = $"{part}-{pose}";
        bool changesWithPose = Find(posedPart) is not null || Find(posedPart + DETAIL) is not null;
        List<OutfitSpriteLayer> layers = [];
        Piece layerBehind = parent;
        foreach (string suffix in new string[] { CLOTH, DETAIL })
        {
            Picture? usual = Find(part + suffix);
            Picture? posed = changesWithPose ? Find(posedPart + suffix) : usual;
            bool isMissing = usual is null && posed is null;
            if (isMissing) continue;

            usual ??= Pictures.Clothes.Nothing;
            posed ??= Pictures.Clothes.Nothing;
            bool isDyed = suffix == CLOTH;
            Piece layer = layerBehind.AddLayer(part + suffix, usual, depth, isDyed ? Color : null);
            layers.Add(new OutfitSpriteLayer
            {
                renderer = layer.Renderer,
                spriteZeroAdult = usual,
                spriteOneAdult = posed,
                tintable = isDyed,
                channel = CLOTH_CHANNEL,
                special = changesWithPose ? 1 : 0, // matters only for the torso: 1 makes it change its picture when the wearer sits down
            });
            layerBehind = layer;
        }
        return [.. layers];
    }

    private Picture? Find(string picture) => Pictures.Find($"{_pictures}/{picture}");

    /// <summary>
    /// What people wear on their bodies: one garment in each of these places. A garment that is put on takes off those in its own places.
    /// </summary>
    [Flags]
    private enum Places { None = 0, Shirt = 1, Pants = 2, Jacket = 4 }
}
