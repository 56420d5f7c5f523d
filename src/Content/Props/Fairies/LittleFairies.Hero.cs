using static Content.BodyKind;
using static Content.Clothes;
using static Content.HairStyle;
using static Content.Tones;
using static Framework.Extensions.CharacterEmotionType;

namespace Content.Fairies;

// This part is about the hero who has one of the fairies for a companion. The fairy flies beside her head.
public static partial class LittleFairies
{
    /// <summary>The hero who has a fairy for a companion.</summary>
    public static readonly CastMember Hero =
        new("Neva", Girl, Cocoa, Waves, Ginger, Jeans.In(0x5c6fb5), Pullover.In(0xf8749f), RainBoots, Scarf, HeroMask)
        { Mood = Laugh };

    // The kinds of the hero's mask and of her horn. By these, CorvelleThirdMenuCharacterPullMorrick finds both and takes them away, where
    // the hero comes as an ordinary girl.
    public static readonly Asset<KeyTag> MaskKind = Tags.DefineKind("Hero's mask");
    public static readonly Asset<KeyTag> HornKind = Tags.DefineKind("Hero's horn");

    /// <summary>The hero's mask.</summary>
    private static Accessory HeroMask => new("pirate-bay/hero-mask", () => SocketTagValues.CHARACTER_FACE, Stuff.Cloth)
    {
        SetUp = mask => mask.OfKind(MaskKind),
    };

    /// <summary>Adds the hero, with her horn in her hand and her companion beside her head.</summary>
    public static Person AddHeroWithFairy(this ToyHolder room, float x = 0, float y = 0)
    {
        Toy horn = Toy.FromPicture(Pictures.PirateBay.HeroHorn, Stuff.LightMetal).SoundsWhenTapped(Sounds.Fairy.HeroHorn).OfKind(HornKind)
            .UsedWhenGiven();
        horn.Tapped.Puffs(Puff.Notes, 40, -30);
        return room.AddPerson(Hero, x, y).Holds(horn).WithFairy();
    }

    /// <summary>Gives the hero a fairy, who flies beside her head and comes back there at each visit.</summary>
    private static Person WithFairy(this Person hero)
    {
        // This place is so far to the side that it is above the head of a hero who is turned to lie in a bed. It has to be the first child:
        // blankets hide all others.
        Piece place = hero.Toy.Look.AddPivot("Fairy's place", 148, -140);
        place.Transform.SiblingIndex = 0;

        Toy fairy = NewFairy("Companion", _dressColors[0]).WithShadowRadius(0);
        fairy.Transform.SetParent(place.Transform, keepWorld: false);
        fairy.Transform.LocalXY = Board.Offset(-50, 0); // at the hero's shoulder, where the component also puts her at each visit
        LumaretGlisk companion = fairy.Root.GameObject.GetRequiredComponent<LumaretGlisk>();
        companion.isGlisk = true; // the component's word for a companion
        companion.attachedCharacter = hero.Who.Name; // by this name, the fairy finds her hero
        return hero;
    }
}
