using System.Linq.Expressions;
using Where = Framework.Extensions.DynamicGetComponent.GetComponentInType;

namespace Content;

/// <summary>Lets pieces notice who is near, and call methods on them.</summary>
public static class Sensing
{
    extension(Piece piece)
    {
        /// <summary>Lets this piece notice things on certain layers in a box around its pivot.</summary>
        /// <param name="widthInUnits">In units, as the height.</param>
        public TriggerEvents AddSensor(float widthInUnits, float heightInUnits, params ReadOnlySpan<int> layers)
        {
            TriggerEvents sensor = piece.Add<TriggerEvents>();
            sensor.triggerType = TriggerEvents.TriggerType.Raycast2D;
            sensor.raycastType = TriggerEvents.RaycastType.Rectangle;
            sensor.raycastMask = LayerMask.Of(layers);
            sensor.raycastSize = new Vector2(widthInUnits, heightInUnits);
            return sensor;
        }

        /// <summary>Lets this piece notice things on certain layers in a circle around its pivot.</summary>
        /// <param name="radiusInUnits">In units.</param>
        public TriggerEvents AddRoundSensor(float radiusInUnits, params ReadOnlySpan<int> layers)
        {
            TriggerEvents sensor = piece.AddSensor(radiusInUnits, radiusInUnits, layers);
            sensor.raycastType = TriggerEvents.RaycastType.Circle;
            return sensor;
        }

        /// <summary>
        /// Adds a finder, through which a wired call reaches a component of whoever is near. It looks on its target, or on this piece if
        /// none is set.
        /// </summary>
        /// <param name="where">Whether to look on the target itself, above it or below it.</param>
        public DynamicGetComponent AddFinder<T>(Where where = Where.Self) where T : Component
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
    public static FrameworkEventTransform CallsOn(
        this FrameworkEventTransform told, DynamicGetComponent finder, Expression<Action> call)
    {
        told.WireCall(visitor => finder.SetTarget(visitor)).WireCall(call)
            .WireCall(() => finder.SetTarget(finder.Transform)); // no save file may refer to things in another
        return told;
    }
}
