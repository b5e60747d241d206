/*
 * Replaces the system's name lookup in DnsUtils, which otherwise calls Dns.GetHostAddresses.
 */
using System.Net;

namespace Common.Network;

public delegate IPAddress[] GetAddressListHandler(string hostName);
