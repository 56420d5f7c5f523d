using static Content.Pictures.Gifts;
using LoadType = Framework.Core.StreetTruckLoad.LoadType;

namespace Content;

/// <summary>The three trucks that come into the street, and their parcels.</summary>
public static class Deliveries
{
    // Of its nose, its pivot: it starts just outside the street, and hides no bench.
    private const float STOPS_AT = 2070;
    private const float ROAD = 756;
    private const float NOSE = 282;

    public static readonly Asset<GameObject>[] Toys = [.. ToysToOrder.All.Select(toy => toy.NewTemplate())];

    private static readonly Asset<DraggablesTruckBox> _toyParcel =
        new("Trucks/ToyParcel", () => Parcel<DraggablesTruckBox>(ParcelToys));
    private static readonly Asset<SkinTruckBox> _skinParcel = new("Trucks/SkinParcel", () => Parcel<SkinTruckBox>(ParcelSkins));
    private static readonly Asset<SkinTruckBox> _giftParcel = new("Trucks/GiftParcel", () => Parcel<SkinTruckBox>(ParcelGifts));

    private static readonly Asset<DraggablesTruck> _toyTruck = new("Trucks/Toys", () =>
    {
        DraggablesTruck truck = Truck<DraggablesTruck>(TruckToys, driver: Icons.Bear);
        GameObject[] toys = [.. Toys.Select(toy => toy.Value)];
        truck.load = [new() { type = LoadType.Unlocked, gameId = App.HOME, box = _toyParcel, gameObjects = toys }];
        return truck;
    });

    private static readonly Asset<BoughtSkinsTruck> _skinTruck = new("Trucks/BoughtSkins", () =>
    {
        BoughtSkinsTruck truck = Truck<BoughtSkinsTruck>(TruckSkins, driver: Icons.Panda);
        truck.load = [.. App.Sharing.Value.GamesData!
            .Select(game => new BoughtSkinsTruckLoad { type = LoadType.Bought, gameId = game.Identifier, box = _skinParcel })];
        return truck;
    });

    private static readonly Asset<SkinTruck> _giftTruck = new("Trucks/GiftSkins", () =>
    {
        SkinTruck truck = Truck<SkinTruck>(TruckGifts, driver: Icons.Frog);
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

    private static T Truck<T>(Picture cab, Picture driver) where T : StreetTruck, new()
    {
        Piece root = Piece.Wrap(new GameObject("Truck")).LitByLamps();
        root.Transform.PositionXY = Street.Definition.Place.Point(0, ROAD);
        root.Add<SortingGroup>();
        Piece whole = root.DrawnAsIfAtY(ROAD).AddGroup("Truck", -NOSE).CastsShadow(radiusX: 300, radiusY: 12);
        T truck = root.Add<T>();

        Piece body = whole.AddGroup("Body").Layers(Pictures.Street.DeliveryTruckBack);
        body.Put(driver, 138, -168).ScaledToHeight(92);
        truck.tWindow = body.AddGroup("Window frame", 0, -52).Put(TruckWindow).Transform;
        truck.tBoxParent = body.AddGroup("Load", -190, -216).Transform; // on its shelf, above all that a throw could catch on
        truck.tBody = body.Layers(cab).Transform;
        truck.tWheelBack = whole.Put(Pictures.Street.VanWheel, -176, -40).Transform;
        truck.tWheelFront = whole.Put(Pictures.Street.VanWheel, 172, -40).Transform;

        truck.targetXPosition = Street.Definition.Place.Point(STOPS_AT, ROAD).X;
        truck.truckHorn1 = Sounds.Vehicle.TruckHorn;
        truck.truckHorn2 = Sounds.Vehicle.Honk;
        truck.truckBreak = Sounds.Vehicle.Brake;
        truck.truckEngine = Sounds.Vehicle.TruckEngine;
        return truck;
    }

    private static T Parcel<T>(Picture picture) where T : StreetTruckBox, new()
    {
        Toy parcel = Toy.FromPicture(picture, Stuff.Heavy).Named("Parcel").Bulky().Shadowless();
        parcel.Draggable.IsEnabled = false; // until it is thrown, or it would fall off at once
        T box = parcel.Root.Add<T>();
        box.throwVelocityMin = new Vector2(-480, 560);
        box.throwVelocityMax = new Vector2(-420, 640);
        if (box is DraggablesTruckBox)
            parcel.When(box.Opened!).Sounds(Sounds.Gift.Unwrap).Hops().Puffs(Puff.Confetti, 0, -100)
                .After(seconds: 0.8f).Sounds(Sounds.Magic.Surprise);
        return box;
    }
}
