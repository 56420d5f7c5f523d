using Where = Framework.Extensions.DynamicGetComponent.GetComponentInType;

namespace Content;

/// <summary>Changes the expressions of people who come near something.</summary>
public static class Feeling
{
    /// <summary>Gives the person whom an event reports another expression. Nothing happens to toys and pets.</summary>
    /// <param name="visited">An event that reports who has come.</param>
    /// <param name="owner">The piece that gets the component which finds the person's face.</param>
    public static FrameworkEventTransform ChangesFace(this FrameworkEventTransform visited, CharacterEmotionType mood, Piece owner)
    {
        DynamicGetComponent face = owner.AddFinder<CharacterFace>(Where.Children);
        return visited.CallsMethodOfVisitor(face, () => face.Supplied<CharacterFace>().ChangeEmotion(mood, silent: false));
    }
}
