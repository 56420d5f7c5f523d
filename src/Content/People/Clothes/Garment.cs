namespace Content;

/// <summary>What a garment replaces and what it goes under.</summary>
public enum Cut { Shirt, Pants, Dungarees, Dress, MaternityDress, Jacket, Apron, Wings, BabySuit }

/// <summary>
/// Clothes for the body: on a hanger until they are worn. Each part is a white picture in the garment's colour, with perhaps a
/// "-detail" in colours of its own.
/// </summary>
public sealed record Garment(string Name, Cut Cut, Color Color) : Wearable(Name)
{
    private readonly string _pictures = $"clothes/{(Cut == Cut.MaternityDress ? "dress" : Name)}";

    public Garment(string name, Cut cut, int color) : this(name, cut, Color.Hex(color)) { }

    internal override SocketTag? WornAt => SocketTagValues.CHARACTER_OUTFIT;

    /// <summary>How it looks while nobody wears it, if it lies folded and has no hanger.</summary>
    public Picture? Folded { get; init; }

    private Depth TorsoDepth => Cut switch
    {
        Cut.Pants => Depth.TrouserTop,
        Cut.Dungarees => Depth.OverShirt,
        Cut.Jacket or Cut.Apron => Depth.Jacket,
        Cut.Wings => Depth.Wings,
        _ => Depth.Shirt,
    };

    /// <summary>The same in another colour.</summary>
    public Garment In(int color) => this with { Color = Color.Hex(color) };

    /// <summary>The same, to try on: it hides what it would replace.</summary>
    public Garment AsPreview() => this with { Name = $"{Name} preview" };

    public override Toy Make()
    {
        Piece? dyed = null;
        Toy toy = Folded is null
            ? new Toy(Name, Stuff.Cloth, look => dyed = PutOnHanger(look))
            : new Toy(Name, Stuff.Cloth, look => look.Put(Folded));
        toy.Hangs().Tagged(WornAt);
        if (Cut != Cut.BabySuit) toy.Untagged(Figure.HandTags); // let go on a face, it would only be held; parents carry a baby's

        Piece sets = toy.Root.Joint("Sprite sets").Hidden();
        Outfit outfit = Cut switch
        {
            Cut.BabySuit => toy.Root.Add<BabyOutfit>(),
            Cut.MaternityDress => toy.Root.Add<PregnantOutfit>(),
            _ => toy.Root.Add<Outfit>(),
        };
        outfit.foldedParent = toy.Look.Transform;
        outfit.spriteSetsParent = sets.Transform;
        outfit.folded = dyed is null ? [] : [new() { renderer = dyed.Renderer, channel = 0 }];
        outfit.tintChannels = [Color];
        AddParts(outfit, sets);

        outfit.isShirt = Cut is Cut.Shirt or Cut.Dress or Cut.MaternityDress;
        outfit.isPants = Cut is Cut.Pants or Cut.Dungarees or Cut.Dress or Cut.MaternityDress;
        outfit.isJacket = Cut is Cut.Jacket or Cut.Apron or Cut.Wings;
        outfit.shirtHasSleeves = outfit.isShirt;
        outfit.jacketHasSleeves = Cut == Cut.Jacket;
        return toy;
    }

    /// <summary>Gives the dyed cloth. The pivot is the hem: taken off, it is above the hips, never below the floor.</summary>
    private Piece PutOnHanger(Piece look)
    {
        Picture cloth = Pictures.Named($"{_pictures}/hanger");
        Picture hanger = Pictures.Named($"{_pictures}/hanger-detail");
        float hem = Board.Pixels(MathF.Min(cloth.DrawnArea.Min.Y, hanger.DrawnArea.Min.Y));
        Piece dyed = look.Put(cloth, 0, hem).Tinted(Color);
        look.Put(hanger, 0, hem);
        return dyed;
    }

    private void AddParts(Outfit outfit, Piece sets)
    {
        Depth sleeve = TorsoDepth == Depth.Jacket ? Depth.JacketSleeve : Depth.Sleeve;
        outfit.torso = AddLayers(sets, "torso", "sitting", TorsoDepth);

        // Both sides are copies of the same layers: the wearer mirrors them.
        outfit.armRight = outfit.armLeft = AddLayers(sets, "arm", "holding", sleeve);
        Depth leg = Cut == Cut.BabySuit ? Depth.LegUnderwear : Depth.TrouserLeg; // it has feet, and socks go over these
        outfit.legRight = outfit.legLeft = AddLayers(sets, "leg", "sitting", leg);
        if (outfit is not PregnantOutfit maternity) return;

        OutfitSpriteLayer[] belly = AddLayers(Piece.Wrap(outfit.torso[0].renderer!.GameObject), "belly", "sitting", TorsoDepth);
        outfit.torso = [.. outfit.torso, .. belly];
        maternity.pregnantTransform = belly[0].renderer!.Transform;
    }

    /// <summary>The cloth of one part of the body, with its detail as a child.</summary>
    private OutfitSpriteLayer[] AddLayers(Piece parent, string part, string pose, Depth depth)
    {
        bool bends = (Find($"{part}-{pose}") ?? Find($"{part}-{pose}-detail")) is not null;
        List<OutfitSpriteLayer> layers = [];
        foreach ((string suffix, bool isDyed) in new[] { ("", true), ("-detail", false) })
        {
            Picture? straight = Find(part + suffix);
            Picture? bent = bends ? Find($"{part}-{pose}{suffix}") : straight;
            if (straight is null && bent is null) continue;
            straight = straight ?? Pictures.Clothes.Nothing;
            bent = bent ?? Pictures.Clothes.Nothing;
            parent = parent.AddLayer(part + suffix, straight, depth, isDyed ? Color : null);
            layers.Add(new OutfitSpriteLayer
            {
                renderer = parent.Renderer,
                spriteZeroAdult = straight,
                spriteOneAdult = bent,
                tintable = isDyed,
                channel = 0,
                special = bends ? 1 : 0,
            });
        }
        return [.. layers];
    }

    private Picture? Find(string picture) => Pictures.Find($"{_pictures}/{picture}");
}
