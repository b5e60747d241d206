namespace Common.Network.Http.Client;

/// <summary>Makes a new factory for each client of the back end, so that one place decides which way all their requests take.</summary>
public delegate ClientHttpRequestFactoryBase RequestFactoryMaker(int timeoutMilliseconds);
