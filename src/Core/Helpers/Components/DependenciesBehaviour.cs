/// <summary>
/// Lists objects that are saved and loaded together with the object of this component. Objects to which no saved field refers would be left
/// out otherwise. This type is in no namespace, because its full name is part of the save format.
/// </summary>
[Saved]
public class DependenciesBehaviour : Behaviour
{
    public Object[] Dependencies = [];
}
