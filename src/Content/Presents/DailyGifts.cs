namespace Content;

/// <summary>The week of gifts: toys that grow out of nothing, and new looks for the furniture.</summary>
public static class DailyGifts
{
    public static readonly Present Dinosaur = new("Dinosaur", Pictures.Gifts.TRex, LivingRoom.Definition);
    public static readonly Present Sofa = new("Sofa", Looks.StarrySofa.Preview, LivingRoom.Definition);
    public static readonly Present Locomotive = new("Locomotive", Pictures.Gifts.Locomotive, LivingRoom.Definition);
    public static readonly Present Fridge = new("Fridge", Looks.CowFridge.Preview, Kitchen.Definition);
    public static readonly Present Kite = new("Kite", Pictures.Gifts.Kite, Kitchen.Definition);
    public static readonly Present Armchair = new("Armchair", Looks.DaisyArmchair.Preview, LivingRoom.Definition);
    public static readonly Present Unicorn = new("Unicorn", Pictures.Gifts.Unicorn, LivingRoom.Definition);

    public static readonly Asset<DailyGiftManager> Manager = new("Managers/DailyGiftManager", () => new DailyGiftManager
    {
        data = new DailyGiftManagerData
        {
            menuPrefab = GiftPopup.Template,
            day1 = Dinosaur.ToGift(),
            day2 = Sofa.ToGift(),
            day3 = Locomotive.ToGift(),
            day4 = Fridge.ToGift(),
            day5 = Kite.ToGift(),
            day6 = Armchair.ToGift(),
            day7 = Unicorn.ToGift(),
            triggerInAllRooms = true,
            roomsWithGifts = [LivingRoom.Definition, Kitchen.Definition],
        },
    });

    /// <summary>It cannot be seen until that gift is collected, and then grows where it stands.</summary>
    public static Toy GivenAs(this Toy toy, Present present)
    {
        DailyGiftScalableDraggbale gift = toy.Named(present.ObjectName).Root.AddGift<DailyGiftScalableDraggbale>(present);
        gift.audioClip = Sounds.Magic.Grow;
        return toy;
    }

    /// <summary>That look arrives here when the gift is collected.</summary>
    public static void Receives(this Piece wardrobe, Look look, Present present) =>
        wardrobe.Thing(present.ObjectName).AddGift<DailyGiftSkin>(present).skinTag = look;

    private static T AddGift<T>(this Piece piece, Present present) where T : DailyGiftBase, new()
    {
        T gift = piece.Add<T>();
        gift.Guid = present.Identity;
        gift.appStatusController = piece.Add<AppStatusController>();
        gift.appStatusController.appInfoData = App.Family;
        ParticleSystemEntity confetti = Puff.Confetti.AddTo(piece.Thing("Confetti", 0, -40));
        gift.GiftReceived!.Wire(confetti.Play);
        return gift;
    }

    /// <param name="Name">Saved rooms know the gift by it: it never changes.</param>
    /// <param name="Icon">Its picture in the popup.</param>
    /// <param name="Room">Where it waits.</param>
    public sealed record Present(string Name, Picture Icon, RoomDefinition Room)
    {
        public string ObjectName => $"Gift {Name}";

        internal Guid Identity => new(ObjectName.GetInt32Hash(), 0, 0, new byte[8]);

        internal Gift ToGift() =>
            new() { icon = Icon, reference = new(Identity), scene = Room.Value.SaveHierarchy, failSafeName = ObjectName };
    }
}
