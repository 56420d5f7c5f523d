namespace Engine;

public abstract class Object;
