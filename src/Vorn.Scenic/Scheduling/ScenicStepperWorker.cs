namespace Vorn.Scenic;

/// <summary>Holds a job; its pool runs it step by step.</summary>
public sealed class ScenicStepperWorker : FrameWorker;
