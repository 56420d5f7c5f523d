using static Content.Pictures.Shop;

namespace Content.Shops;

/// <summary>A trolley. Unlike a toy car it stays where it is put, or nobody could park it at the checkout.</summary>
public static class Trolleys
{
    public static Holder AddTrolley(this Stage room, float x, float y)
    {
        Toy trolley = room.Toy(TrolleyBack, Stuff.Metal, x, y).Named("Trolley").Carries(TrolleyFront, bottom: -70, SocketBase.UNLIMITED);
        Piece[] wheels = [trolley.Look.Put(TrolleyWheel, -58, -13), trolley.Look.Put(TrolleyWheel, 58, -13)];
        trolley.Refit().Bulky().Says(Sounds.Tap.Rattle);
        trolley.PickedUp.Sounds(Sounds.Tap.Spin);
        foreach (Piece wheel in wheels) trolley.PickedUp.Spins(wheel, turns: 4, seconds: 2);

        trolley.Inside.HidingPlace(-10, 0, bottom: 4).ForChildren();
        return trolley.Inside.Taking(SocketTagValues.SHELF);
    }
}
