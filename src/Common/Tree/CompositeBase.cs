namespace Common.Tree.Base;

/// <summary>Gives every node an id, which is also its hash; a node equals only itself.</summary>
public abstract class CompositeBase
{
    private static int instanceCounter;

    public int InstanceId { get; } = Interlocked.Increment(ref instanceCounter);

    public override int GetHashCode() => InstanceId;
}
