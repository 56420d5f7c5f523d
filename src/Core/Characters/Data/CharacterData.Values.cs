namespace Framework.Extensions;

// The records that say how a part of the body is while people stand or sit.
public partial class CharacterData
{
    private const int DECIMALS = 2; // to which measures are rounded when they are taken from a body

    /// <summary>Two pictures. What each of them shows depends on the field of <see cref="CharacterData"/>.</summary>
    [Saved]
    public class StateSprites
    {
        public Sprite? state1;
        public Sprite? state2;

        /// <summary>Gives an arm the first picture, and a leg the second.</summary>
        public void Apply(SpriteRenderer? armRenderer, SpriteRenderer? legRenderer)
        {
            armRenderer.OrNone()?.Sprite = state1;
            legRenderer.OrNone()?.Sprite = state2;
        }
    }

    /// <summary>Where a part of the body is, in units from the part above it.</summary>
    [Saved]
    public class ValuePosition
    {
        public Vector2 position;

        public ValuePosition() { }

        public ValuePosition(Transform part) => position = part.LocalXY.Simplify(DECIMALS);

        public void Apply(Transform part) => part.LocalPosition = position.WithZ(0);
    }

    /// <summary>Where a part of the body is and how it is turned, and the shape of its box or circle collider, if it has one.</summary>
    [Saved]
    public class ValueCollider
    {
        public Vector2 position; // units from the part above
        public float rotation; // degrees
        public Vector2 center; // of the collider, in units from the part
        public Vector2 size; // of the collider; for a circle, x is the radius

        public ValueCollider() { }

        public ValueCollider(Transform part)
        {
            position = part.LocalXY.Simplify(DECIMALS);
            rotation = part.LocalAngle.Simplify(DECIMALS);
            if (part.GetComponent(out BoxCollider2D? box))
            {
                center = box.Offset;
                size = box.Size;
            }
            else if (part.GetComponent(out CircleCollider2D? circle))
            {
                center = circle.Offset;
                size.X = circle.Radius;
            }
            center = center.Simplify(DECIMALS);
            size = size.Simplify(DECIMALS);
        }

        public void Apply(Transform part)
        {
            part.LocalPosition = position.WithZ(0);
            part.LocalRotation = Rotations.AboutZ(rotation);
            if (part.GetComponent(out BoxCollider2D? box))
            {
                box.Offset = center;
                box.Size = size;
            }
            else if (part.GetComponent(out CircleCollider2D? circle))
            {
                circle.Offset = center;
                circle.Radius = size.X;
            }
        }
    }
}
