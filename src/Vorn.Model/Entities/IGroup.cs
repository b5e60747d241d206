/*
 * Lets ManagerBase key groups by Id, which must therefore be unique within one manager.
 */
namespace Vorn.Model;

public interface IGroup
{
    uint Id { get; }

    int Count { get; }

    Type EntityType { get; }
}
