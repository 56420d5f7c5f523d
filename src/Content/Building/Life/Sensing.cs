using System.Linq.Expressions;
using Where = Framework.Extensions.DynamicGetComponent.GetComponentInType;

namespace Content;

/// <summary>Lets pieces notice who is near, and call methods on them.</summary>
public static class Sensing
{
    extension(Piece piece)
    {
        /// <summary>Lets this piece notice things on certain layers in a box around its pivot.</summary>
        /// <param name="width">In units, as the height.</param>
        public TriggerEvents Sensor(float width, float height, params ReadOnlySpan<int> layers)
        {
            TriggerEvents sensor = piece.Add<TriggerEvents>();
            sensor.triggerType = TriggerEvents.TriggerType.Raycast2D;
            sensor.raycastType = TriggerEvents.RaycastType.Rectangle;
            sensor.raycastMask = LayerMask.Of(layers);
            sensor.raycastSize = new Vector2(width, height);
            return sensor;
        }

        /// <summary>Lets this piece notice things on certain layers in a circle around its pivot.</summary>
        /// <param name="radius">In units.</param>
        public TriggerEvents RoundSensor(float radius, params ReadOnlySpan<int> layers)
        {
            TriggerEvents sensor = piece.Sensor(radius, radius, layers);
            sensor.raycastType = TriggerEvents.RaycastType.Circle;
            return sensor;
        }

        /// <summary>
        /// Adds a finder, through which a wired call reaches a component of whoever is near. It looks on its target, or on this piece if
        /// none is set.
        /// </summary>
        /// <param name="where">Whether to look on the target itself, above it or below it.</param>
        public DynamicGetComponent Finder<T>(Where where = Where.Self) where T : Component
        {
            DynamicGetComponent finder = piece.Add<DynamicGetComponent>();
            finder.serializableType = typeof(T);
            finder.getComponentIn = where;
            return finder;
        }
    }

    /// <summary>Calls a method on whoever the event tells of.</summary>
    /// <param name="finder">Finds the component of theirs that has the method.</param>
    /// <param name="call">The call, on what the finder has <c>Supplied</c>.</param>
    public static FrameworkEventTransform Asks(
        this FrameworkEventTransform told, DynamicGetComponent finder, Expression<Action> call)
    {
        told.WireCall(visitor => finder.SetTarget(visitor)).WireCall(call)
            .WireCall(() => finder.SetTarget(finder.Transform)); // no save file may refer to things in another
        return told;
    }
}
