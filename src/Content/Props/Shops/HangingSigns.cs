using static Content.Pictures.Street;

namespace Content.Shops;

/// <summary>A sign that hangs on a real hinge: each touch pushes it, and it swings until it comes to rest.</summary>
public static class HangingSigns
{
    public static void AddShopSign(this Stage room, float x, float y)
    {
        const float PUSH = 1.6f; // newton metre seconds
        const float WIDEST = 50; // degrees

        Piece bracket = room.Thing("Shop sign", x, y).Layers(SignBracket).SnowCap(4, 108, -2)
            .Glowing(0.6f); // or the bracket is lost in the night sky, and the sign floats
        Piece sign = bracket.Thing("Board", 66).Layers(HangingSign);
        Rigidbody2D body = sign.Add<Rigidbody2D>();
        body.AngularDrag = 1.5f;
        Piece weight = sign.Joint("Weight", 0, 64);
        weight.GameObject.Layer = LayerTable.OBJECT_WITH_SELF; // nothing lands on it
        weight.Add<CircleCollider2D>().Radius = 0.2f;
        HingeJoint2D hinge = sign.Add<HingeJoint2D>();
        hinge.UseLimits = true;
        hinge.LowerAngle = -WIDEST;
        hinge.UpperAngle = WIDEST;
        bracket.Pressed().Sounds(Sounds.Playground.SwingCreak).Event.WireCall(() => body.AddTorque(PUSH, ForceMode2D.Impulse));
    }
}
