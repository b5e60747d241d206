/*
 * Ends the moving of a tile object: EditRunningDecorator then restores the Default action state.
 */
namespace Vorn.Model;

public sealed class EditExitEvent : IBehaviourTreeEvent;
