using static Content.Pictures.Gifts;
using LoadType = Framework.Core.StreetTruckLoad.LoadType;

namespace Content;

/// <summary>Three trucks that bring parcels into the street. <see cref="StreetTruck"/> drives them.</summary>
/// <remarks>
/// One brings toys that the child has bought (<see cref="DraggablesTruck"/>). One brings looks for furniture that the child has bought
/// (<see cref="BoughtSkinsTruck"/>). One brings looks that are gifts of the other game (<see cref="SkinTruck"/>).
/// </remarks>
public static class Deliveries
{
    // Pixels in the street, at the foot of a truck's nose.
    private const float STOP_X = 2070; // where a truck hides no bench
    private const float ROAD_Y = 756;

    private const float NOSE_X = 282; // pixels from the truck's middle

    /// <summary>The templates of the toys that the first truck can bring.</summary>
    public static readonly Asset<GameObject>[] Toys = [.. ToysToOrder.All.Select(toy => toy.NewTemplate())];

    private static readonly Asset<DraggablesTruckBox> _toyParcel = new("Trucks/ToyParcel", NewToyParcel);
    private static readonly Asset<SkinTruckBox> _skinParcel = new("Trucks/SkinParcel", () => NewParcel(ParcelSkins).AddBox<SkinTruckBox>());
    private static readonly Asset<SkinTruckBox> _giftParcel = new("Trucks/GiftParcel", () => NewParcel(ParcelGifts).AddBox<SkinTruckBox>());

    private static readonly Asset<DraggablesTruck> _toyTruck = new("Trucks/Toys", () =>
    {
        DraggablesTruck truck = NewTruck<DraggablesTruck>(TruckToys, driver: Icons.Bear);
        GameObject[] toys = [.. Toys.Select(toy => toy.Value)];
        truck.load = [new() { type = LoadType.Unlocked, gameId = App.HOME, box = _toyParcel, gameObjects = toys }];
        return truck;
    });

    private static readonly Asset<BoughtSkinsTruck> _skinTruck = new("Trucks/BoughtSkins", () =>
    {
        BoughtSkinsTruck truck = NewTruck<BoughtSkinsTruck>(TruckSkins, driver: Icons.Panda);
        truck.load = [.. App.Sharing.Value.GamesData!
            .Select(game => new BoughtSkinsTruckLoad { type = LoadType.Bought, gameId = game.Identifier, box = _skinParcel })];
        return truck;
    });

    private static readonly Asset<SkinTruck> _giftTruck = new("Trucks/GiftSkins", () =>
    {
        SkinTruck truck = NewTruck<SkinTruck>(TruckGifts, driver: Icons.Frog);

        // The game under the sea gives a look for the sofa in the living room.
        Sprite gift = Looks.WavySofa.Preview.Value;
        Room room = LivingRoom.Definition.Value;
        truck.load = [new() { type = LoadType.Gifts, gameId = App.SEA, box = _giftParcel, icons = [gift], room = room }];
        return truck;
    });

    public static readonly Asset<StreetTrucksManager> Manager = new("Managers/StreetTrucksManager", () => new StreetTrucksManager
    {
        draggablesTruckPrefab = _toyTruck,
        skinTruckPrefab = _giftTruck,
        boughtSkinsTruckPrefab = _skinTruck,
    });

    /// <param name="body">The truck's own picture, which lies over its load and its driver.</param>
    private static T NewTruck<T>(Picture body, Picture driver) where T : StreetTruck, new()
    {
        Piece root = Piece.Wrap(new GameObject("Truck")).LitByLamps();
        root.Transform.PositionXY = Street.Definition.Place.Point(0, ROAD_Y);
        root.Add<SortingGroup>();

        // The truck drives to the right. Its pivot is at its nose, so that all of it is outside the street when it sets off.
        Piece whole = root.DrawnAsIfAtY(ROAD_Y).AddGroup("Truck", -NOSE_X).CastsShadow(radiusX: 300, radiusY: 12);
        T truck = root.Add<T>();
        truck.AddParts(whole, body, driver);
        truck.targetXPosition = Street.Definition.Place.Point(STOP_X, ROAD_Y).X;
        truck.truckHorn1 = Sounds.Vehicle.TruckHorn;
        truck.truckHorn2 = Sounds.Vehicle.Honk;
        truck.truckBreak = Sounds.Vehicle.Brake;
        truck.truckEngine = Sounds.Vehicle.TruckEngine;
        return truck;
    }

    /// <summary>Draws the truck, and tells its component which part is which.</summary>
    /// <param name="whole">The truck with its pivot at the middle of its foot, from where all positions count.</param>
    private static void AddParts(this StreetTruck truck, Piece whole, Picture body, Picture driver)
    {
        Piece shakingPart = whole.AddGroup("Body").Layers(Pictures.Street.DeliveryTruckBack);
        shakingPart.Put(driver, 138, -168).ScaledToHeight(92);
        truck.tWindow = shakingPart.AddGroup("Window frame", 0, -52).Put(TruckWindow).Transform;
        truck.tBoxParent = shakingPart.AddGroup("Load", -190, -216).Transform; // so high that a thrown parcel catches on nothing
        truck.tBody = shakingPart.Layers(body).Transform;
        truck.tWheelBack = whole.Put(Pictures.Street.VanWheel, -176, -40).Transform;
        truck.tWheelFront = whole.Put(Pictures.Street.VanWheel, 172, -40).Transform;
    }

    /// <summary>Makes the parcel of the truck with toys. Unlike the others, it opens in the street, with confetti.</summary>
    private static DraggablesTruckBox NewToyParcel()
    {
        Toy parcel = NewParcel(ParcelToys);
        DraggablesTruckBox box = parcel.AddBox<DraggablesTruckBox>();
        parcel.When(box.Opened!).Sounds(Sounds.Gift.Unwrap).Hops().Puffs(Puff.Confetti, 0, -100)
            .After(seconds: 0.8f).Sounds(Sounds.Magic.Surprise);
        return box;
    }

    private static Toy NewParcel(Picture picture)
    {
        Toy parcel = Toy.FromPicture(picture, Stuff.Heavy).Named("Parcel").Bulky().Shadowless();
        parcel.Draggable.IsEnabled = false; // or the parcel would fall off the truck before it is thrown
        return parcel;
    }

    /// <summary>Adds the component that throws the parcel off the truck and opens it.</summary>
    private static T AddBox<T>(this Toy parcel) where T : StreetTruckBox, new()
    {
        T box = parcel.Root.Add<T>();

        // In spite of their names, these are forces: to the left and up. The parcel is thrown with a random one between the two.
        box.throwVelocityMin = new Vector2(-480, 560);
        box.throwVelocityMax = new Vector2(-420, 640);
        return box;
    }
}
