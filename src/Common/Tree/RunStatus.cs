/*
 * The two answers of a tick; neither means still running.
 */
namespace Common.Tree;

public enum RunStatus
{
    Success = 0,
    Failure = 1,
}
