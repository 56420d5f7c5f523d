namespace Framework.Extensions;

/// <summary>Parts of a thing, such as the layers of a burger, which content shows, hides and places by their index.</summary>
[Saved]
public class DataHolderTransform : DataHolderBase<Transform>
{
    /// <summary>Shows or hides one part.</summary>
    public void SetActive(int index, bool active) => Part(index)?.GameObject.IsActiveSelf = active;

    /// <summary>Shows one part and hides all others, or hides it and shows all others.</summary>
    public void SetActiveExclusive(int index, bool active)
    {
        for (int i = 0; i < Count; i++)
        {
            bool isChosen = i == index;
            SetActive(i, isChosen == active);
        }
    }

    /// <summary>Shows or hides one random part. All others stay as they are.</summary>
    public void SetActiveRandom(bool active) => SetActive(DrawRandomIndex(), active);

    /// <summary>Does the same as <see cref="SetActiveExclusive"/> with a random part.</summary>
    public void SetActiveRandomExclusive(bool active) => SetActiveExclusive(DrawRandomIndex(), active);

    /// <param name="position">Units.</param>
    /// <param name="local">Whether the position is relative to the part's parent.</param>
    public void SetPosition(int index, Vector2 position, bool local)
    {
        if (local) Part(index)?.LocalPosition = position.WithZ(0);
        else Part(index)?.Position = position.WithZ(0);
    }

    /// <param name="rotation">Degrees counter-clockwise.</param>
    /// <param name="local">Whether the angle is relative to the part's parent.</param>
    public void SetRotation(int index, float rotation, bool local)
    {
        if (local) Part(index)?.LocalAngle = rotation;
        else Part(index)?.Angle = rotation;
    }

    public void SetUniformScale(int index, float scale) => Part(index)?.LocalScale = new Vector3(scale);

    /// <param name="local">Not used: a scale is always relative to the parent. Saved events pass this.</param>
    public void SetFreeScale(int index, Vector2 scale, bool local) => Part(index)?.LocalScale = scale.WithZ(1);

    private Transform? Part(int index) => Has(index) ? values[index].OrNone() : null;
}
