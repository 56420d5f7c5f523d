namespace Framework.Extensions;

// The records that say how a part of the body is while people stand or sit.
public partial class CharacterData
{
    private const int DECIMALS = 2; // measures that are taken from a body are rounded to so many

    /// <summary>
    /// Two pictures. In <see cref="standingSprites"/> and <see cref="sittingSprites"/>, they are an arm and a leg. In
    /// <see cref="underwearSprites"/>, they are the underwear on a leg of somebody who stands, and of somebody who sits.
    /// </summary>
    [Saved]
    public class StateSprites
    {
        public Sprite? state1;
        public Sprite? state2;

        /// <summary>Gives an arm the first picture, and a leg the second. This isn't for underwear.</summary>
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

        /// <summary>Notes where a part is.</summary>
        public ValuePosition(Transform part) => position = part.LocalXY.Simplify(DECIMALS);

        /// <summary>Puts a part there.</summary>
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

        /// <summary>Notes where a part is, and the shape of its collider.</summary>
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

        /// <summary>Puts a part there, and gives its collider the shape.</summary>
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
