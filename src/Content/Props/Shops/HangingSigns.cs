using static Content.Pictures.Street;

namespace Content.Shops;

/// <summary>A sign that hangs from a bracket above a shop. A touch pushes it, and the physics engine lets it swing out.</summary>
public static class HangingSigns
{
    private const float PUSH = 1.6f; // newton metre seconds
    private const float MAX_ANGLE = 50; // degrees to either side

    public static void AddShopSign(this Stage room, float x, float y)
    {
        Piece bracket = room.AddGroup("Shop sign", x, y).Layers(SignBracket).AddSnowOnEdge(left: 4, right: 108, y: -2);
        bracket.Glowing(amount: 0.6f); // a dark bracket couldn't be seen against the night sky, and the sign would seem to float
        Piece sign = bracket.AddGroup("Board", 66).Layers(HangingSign);
        Rigidbody2D body = sign.AddSwingingBody();
        bracket.Pressed().Sounds(Sounds.Playground.SwingCreak).Event.WireCall(() => body.AddTorque(PUSH, ForceMode2D.Impulse));
    }

    private static Rigidbody2D AddSwingingBody(this Piece sign)
    {
        Rigidbody2D body = sign.Add<Rigidbody2D>();
        body.AngularDrag = 1.5f;

        // The weight below the hinge pulls the sign back to the middle.
        Piece weight = sign.AddPivot("Weight", 0, 64);
        weight.GameObject.Layer = LayerTable.OBJECT_WITH_SELF; // nothing lands on it
        weight.Add<CircleCollider2D>().Radius = 0.2f;

        HingeJoint2D hinge = sign.Add<HingeJoint2D>();
        hinge.UseLimits = true;
        hinge.LowerAngle = -MAX_ANGLE;
        hinge.UpperAngle = MAX_ANGLE;
        return body;
    }
}
